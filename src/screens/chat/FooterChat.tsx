/*
 * Chooses what stands below the messages: the composer during an open conversation, otherwise a
 * panel for starting or resuming one. The choice follows the flags in the order's submission
 * record, so a change in the store swaps the two without any call between them. What the panel
 * offers comes from `getStartState`, and its buttons only report back through the callbacks in the
 * props.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { ActionBar } from '@/app-components/toast/ActionBar';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ChatQuest } from '@/model/routeParams/chat';
import { PRODUCT_STATE } from '@/model/Submission';
import { StockoutsTimer } from '@/screens/picking/shared/StockoutsTimer';
import { TextInformation } from '@/screens/picking/shared/TextInformation';
import { selectors, useAppSelector } from '@/store';
import { color } from '@/theme/color';
import { Composer } from './Composer';
import {
  type ChatStartOption,
  getStartState,
  isConversationOpen,
  startOptionLabels,
} from './footerRules';
import { type ChatContent } from './useChat';

const { getProductsByState, getSubmission } = selectors.SubmissionSelector;

type Props = {
  quest: ChatQuest;
  withinBusinessHours: boolean;
  onSendMessage: (content: ChatContent) => void;
  onStartConversation: (option: ChatStartOption) => void;
  onResumeConversation: (conversationId: string) => void;
};

/**
 * With `memo`, a render of the parent reaches the footer only if a prop has changed, so the
 * callbacks passed in need a stable identity for this to help.
 */
export const FooterChat = memo(function FooterChat({ onSendMessage, ...props }: Props) {
  const { quest } = props;
  // Selects just the boolean, so other changes to the record do not render the composer again.
  const isOpen = useAppSelector((state) =>
    isConversationOpen(getSubmission(state, quest.id)?.flags),
  );
  return (
    <>
      <Composer quest={quest} isOpen={isOpen} onSendMessage={onSendMessage} />
      {isOpen ? null : <StartPanel {...props} />}
    </>
  );
});

/**
 * Mounted only while no conversation is open, so the sheet's open state is lost once one opens and
 * starts out closed the next time.
 */
function StartPanel(props: Omit<Props, 'onSendMessage'>) {
  const { quest } = props;
  const record = useAppSelector((state) => getSubmission(state, quest.id));
  // Selects the length and not the list: an equal number causes no render, even if the selector
  // builds a new array.
  const suggestions = useAppSelector(
    (state) => getProductsByState(state, quest.id, PRODUCT_STATE.SUGGESTED).length,
  );
  const [isSheetOpen, setSheetOpen] = useState(false);
  // An order without a record is judged like an empty one, with no flags and no local state.
  const { hint, button, isDisabled, options } = getStartState(
    quest,
    record ?? {},
    props.withinBusinessHours,
  );

  // Starting needs a reason, so it opens the sheet first. Resuming goes ahead at once with the
  // earlier conversation: a record with `prevConversationId` "c1" passes "c1".
  function onPressButton() {
    if (button === 'start_conversation') setSheetOpen(true);
    else props.onResumeConversation(record?.prevConversationId ?? '');
  }

  const startOption = (option: ChatStartOption) => (
    <QoButton
      key={option}
      type="secondary"
      size="medium"
      label={strings[startOptionLabels[option]]}
      containerStyle={styles.button}
      onPress={() => {
        // The sheet closes before the request goes out, so it does not cover the connecting notice
        // or an error.
        setSheetOpen(false);
        props.onStartConversation(option);
      }}
    />
  );

  return (
    <ActionBar style={styles.panel}>
      <TextInformation text={hint && strings[hint]} />
      <StockoutsTimer questId={quest.id} color={quest.color} totalProducts={suggestions} />
      {button ? (
        <QoButton
          size="medium"
          label={strings[button]}
          disabled={isDisabled}
          containerStyle={styles.button}
          onPress={onPressButton}
        />
      ) : null}
      <ModalBottomV2 show={isSheetOpen} onClose={() => setSheetOpen(false)}>
        <View style={styles.sheet}>
          <QoText type="heading6" style={styles.title}>
            {strings.select_an_option_to_start_the_chat}
          </QoText>
          {options.map(startOption)}
        </View>
      </ModalBottomV2>
    </ActionBar>
  );
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: color.neutral.x100 },
  button: { width: '100%', marginVertical: 4 },
  sheet: { padding: 24 },
  title: { marginBottom: 12 },
});

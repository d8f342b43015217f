/*
 * Renders the buttons on the right of the picking and delivery headers: chat or call, support, and
 * the one that opens the order drawer. Both sets work from a `Step`, whose `opened` and `screen`
 * parts hold the step's data and callbacks, while `taskRules` decides whom a call is for. An
 * active chat takes the place of the call button, in delivery only if chat is allowed there.
 */
import { useTourTarget } from '@/app-components/tour/TourStep';
import { ChatHeaderBadge } from '@/components/header/ChatHeaderBadge';
import { linkStyles } from '@/components/header/headerStyles';
import { IconButton } from '@/components/header/IconButton';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { readWorkingOrders } from '@/services/batch/useBatch';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { isChatActive } from '@/services/quests/questRules';
import { useSession } from '@/services/session';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { calledOrderOf, callOf, type Step } from './taskRules';

/** Lets the press feedback show before the next screen covers it. */
const SUPPORT_DELAY_MS = 300;

type Props = { step: Step; navigation: ScreenNavigation };

const CallButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    ref={useTourTarget('call')}
    icon={icons.phone}
    size={22}
    label={strings.call}
    onPress={onPress}
    testID={testids.common.call}
    style={linkStyles.container}
  />
);

const SupportButton = ({ navigation }: { navigation: ScreenNavigation }) => (
  <IconButton
    ref={useTourTarget('support')}
    icon={icons.headphones}
    size={22}
    label={strings.go_to_support}
    onPress={() => setTimeout(() => navigation.navigate('ModalSupportScreen'), SUPPORT_DELAY_MS)}
    testID={testids.common.support}
    style={linkStyles.container}
  />
);

/**
 * `toggleDrawer` is a callback that the step puts in its params on mount, so before that a press
 * does nothing.
 */
const MenuButton = ({ step }: { step: Step }) => (
  <IconButton
    ref={useTourTarget('menu')}
    icon={icons.menu}
    size={24}
    label={strings.order_details}
    onPress={() => step.screen.toggleDrawer?.()}
    testID={testids.common.drawer}
    style={linkStyles.container}
  />
);

const hasChat = (quest: Quest | undefined) => !!quest && isChatActive(quest);

/**
 * Shares the `call` tour target with `CallButton`: only one of the two is rendered, so the tour
 * finds whichever is there. In the merged task, values from `screen` override those from `opened`.
 */
const ChatButton = ({ step }: { step: Step }) => (
  <ChatHeaderBadge ref={useTourTarget('call')} task={{ ...step.opened, ...step.screen }} />
);

export function PickingButtons({ step, navigation }: Props) {
  const { showCallCustomerModal } = useSession();
  // The working orders are read on press, not during render, so the call is based on their state
  // at that moment. `callOf` returns the arguments for the modal; if it returns none, the press
  // does nothing.
  const onPressCall = () => {
    const batchedQuests = readWorkingOrders(step.opened.batchedQuests ?? []);
    const call = callOf({ ...step, opened: { ...step.opened, batchedQuests } });
    if (call) showCallCustomerModal(...call);
  };
  return (
    <>
      {hasChat(step.opened.quest) ? (
        <ChatButton step={step} />
      ) : (
        <CallButton onPress={onPressCall} />
      )}
      <SupportButton navigation={navigation} />
      <MenuButton step={step} />
    </>
  );
}

/**
 * With `hasChatAndSupport` off, just the call and menu buttons remain, even if the order's chat is
 * active. Without an order to call, the call button still shows but does nothing.
 */
export function DeliveryButtons(props: Props & { hasChatAndSupport: boolean }) {
  const { step, navigation, hasChatAndSupport } = props;
  const { showCallCustomerModal } = useSession();
  const quest = calledOrderOf(step);
  return (
    <>
      {hasChatAndSupport && hasChat(quest) ? (
        <ChatButton step={step} />
      ) : (
        <CallButton onPress={() => quest && showCallCustomerModal(quest)} />
      )}
      {hasChatAndSupport ? <SupportButton navigation={navigation} /> : null}
      <MenuButton step={step} />
    </>
  );
}

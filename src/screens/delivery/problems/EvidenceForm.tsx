/*
 * Shows a page of questions under a heading given by the caller and hands the answers back on
 * submit. The questions are fixed on mount, and the page is built from them and from the footer
 * answers in the order's record. While the user works, saved photos can go straight into that
 * record; the other answers reach the caller through onSubmit. EvidenceHeading supplies a matching
 * heading.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PageView } from '@/components/container/PageView';
import { strings } from '@/locales';
import { type Answers, type FormQuestion } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { getKeptPage } from '@/screens/forms/shared/questions/keptPages';
import { type Page } from '@/screens/forms/shared/questions/page';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { useSession } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { rem } from '@/theme/rem';
import { deliveryStyles } from '../shared/deliveryStyles';
import { OrderField } from '../shared/OrderFields';

type Props = {
  quest: Quest;
  /** Read once, on mount. */
  questions: FormQuestion[];
  heading: ReactNode;
  buttonTitle: string;
  /** Keeps each uploaded photo in the record's footer answers. */
  savesPhotos?: boolean;
  /**
   * Receives the page together with the answers. The result is passed on to Questions, so a
   * promise from an async handler reaches it.
   */
  onSubmit: (answers: Answers, page: Page) => unknown;
};

/** A page of questions that starts from the order's footer answers. */
export function EvidenceForm({ quest, heading, savesPhotos, onSubmit, ...props }: Props) {
  const { userId } = useSession();
  // Later changes of the questions prop are ignored, which keeps them in step with the page below,
  // also built once. To show another order or other questions, the component must be mounted anew.
  const [questions] = useState(props.questions);
  // The store is read directly, not subscribed to, so photos saved during the visit do not rebuild
  // the page.
  const [page] = useState(() =>
    getKeptPage(
      { userId, questId: quest.id, section: 'footerAnswers' },
      questions,
      readRecord(quest.id)?.footerAnswers,
    ),
  );
  return (
    <PageView style={styles.page}>
      <Questions
        page={page}
        questions={questions}
        quest={quest}
        questId={quest.id}
        userId={userId}
        beforeQuestions={heading}
        buttonTitle={props.buttonTitle}
        forceButtonBottom
        onSave={(questionId, photos) => {
          // Without savesPhotos nothing is stored here, and the caller has to take the photos from
          // what onSubmit receives.
          if (!savesPhotos) return;
          store.dispatch(SubmissionActions.setFooterQuestionAnswer(questionId, photos, quest.id));
        }}
        onSubmit={(answers) => onSubmit(answers, page)}
      />
    </PageView>
  );
}

/**
 * Without an order the heading is the title alone.
 */
export function EvidenceHeading({ title, order }: { title: string; order?: Quest }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" style={deliveryStyles.h4}>
        {title}
      </Text>
      {order ? (
        <OrderField label={strings.order_id} value={order.pickingAndDelivery?.externalDeliveryId} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { marginHorizontal: rem(24), marginBottom: 16 },
});

/*
 * Supplies the parts that the cancellation screens share: a page with a header and loader, a form
 * that starts with the task's card, and the card by itself. The screens own the stage and the
 * handlers; these components only draw what they are given, apart from the worker's id, which the
 * form reads from the session.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { SHOPPER_STATUS } from '@/app-components/actions';
import { appFonts, fontProps } from '@/app-components/tasks/fonts';
import { TaskHeader } from '@/app-components/tasks/TaskHeader';
import { PageView } from '@/components/container/PageView';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { Loading } from '@/components/Loading';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { Questions } from '@/screens/forms/shared/questions/Questions';
import { formatQuestEndTime } from '@/services/format/dates';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { image } from '@/theme/images';
import { pickingCustomsStyles } from '../shared/pickingCustomsStyles';

type Props = { title: string; isLoading: boolean; onPressBack: () => void; children: ReactNode };

/**
 * The loader is the last child, so it draws over the content where they overlap, and the content
 * stays mounted while loading.
 */
export function CancellationPage({ title, isLoading, onPressBack, children }: Props) {
  return (
    <PageView style={styles.page}>
      <NavHeader
        title={title}
        leftButton={<BackButton isModal goBack={onPressBack} />}
        rightButtons="none"
        backgroundColors={color.brand.primary}
      />
      {children}
      {isLoading ? <Loading /> : null}
    </PageView>
  );
}

/**
 * `quest` and `userId` are left out of `form` because `CancellationForm` adds them itself.
 */
type FormProps = {
  quest: Quest;
  form: Omit<ComponentProps<typeof Questions>, 'quest' | 'userId'>;
  buttonTitle: string;
};

/** The task's card, followed by the questions once they have loaded. */
export function CancellationForm({ quest, form, buttonTitle }: FormProps) {
  const { userId } = useSession();
  const card = <TaskCard quest={quest} />;
  // An empty list means that there is nothing to answer yet. The card alone is shown, without
  // `Questions` and its button, so the worker cannot submit an empty form.
  if (form.questions.length === 0) return card;
  // Props after `{...form}` win, so a `buttonTitle` inside `form` would be overridden by the one
  // passed separately. The card goes in as `beforeQuestions`, which leaves its placement to
  // `Questions`.
  return (
    <Questions
      {...form}
      {...{ quest, userId, buttonTitle }}
      beforeQuestions={card}
      forceButtonBottom
    />
  );
}

export function TaskCard({ quest }: { quest: Quest }) {
  // The `{}` fallback lets a task without picking data render: its order id and both times are
  // then undefined, and the header gets no value for them. Below, `?? undefined` turns null into
  // an omitted prop.
  const { externalOrderId, storeArrivalTime, deliveryWindowEndTime } =
    quest.pickingAndDelivery ?? {};
  return (
    <View style={pickingCustomsStyles.taskCard}>
      <QoText type="heading6" color={color.neutral.x700}>
        {strings.task}
      </QoText>
      <TaskHeader
        {...fontProps(appFonts)}
        status={SHOPPER_STATUS.InProgress}
        title={quest.storeDepartment ?? undefined}
        product={quest.brand?.name ?? undefined}
        orderId={externalOrderId ?? undefined}
        onTime
        pickingTime={storeArrivalTime ? formatQuestEndTime(storeArrivalTime) : undefined}
        deliveryTime={deliveryWindowEndTime ? formatQuestEndTime(deliveryWindowEndTime) : undefined}
      />
      <Image
        aria-hidden
        source={image.img.Divider}
        resizeMode="stretch"
        style={pickingCustomsStyles.divider}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.neutral.x100 } });

/*
 * Gives the footer questions their page, with a header that depends on the kind of task and a way
 * to finish. The finishing function goes to the question loop, which calls it after the last page,
 * or right away if there are no pages.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { type TaskPageParams } from '@/model/routeParams/task';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { backToTop } from '@/services/navigation/taskStack';
import { readRecord } from '@/store/readRecord';
import { color } from '@/theme/color';
import { isShopperTaskType } from '@/utils';
import { FooterQuestionLoop } from './FooterQuestionLoop';
import { isCorrectedReturn } from './footerRules';
import { useTaskHeader } from './shared/useTaskHeader';
import { useFinishFooter } from './useFinishFooter';

/** The closing questions of a task: evidence, signature, delivery feedback. */
export function FormFooter({ navigation, route }: ScreenProps<'FormFooter'>) {
  return route.params ? <Footer navigation={navigation} params={route.params} /> : null;
}

type Props = Pick<ScreenProps, 'navigation'> & { params: TaskPageParams };

function Footer({ navigation, params }: Props) {
  const { quest } = params;
  const onNext = useFinishFooter(navigation, params);
  const isOrder = isShopperTaskType(quest.type);
  // Judged by the record as it was on opening, so what is saved on this page cannot change the
  // title.
  const [isReturn] = useState(() => isCorrectedReturn(quest, readRecord(quest.id)));
  const isSplit = quest.pickingAndDelivery?.splittedFlow === true;
  // Only an order that is not a corrected return gets a title here: the review title if its flow
  // is split, the delivered one otherwise.
  useTaskHeader(navigation, {
    quest,
    withStatus: true,
    title: isOrder && !isReturn ? (isSplit ? strings.review : strings.delivered) : undefined,
    goBack: () => (isOrder ? backToTop(navigation) : navigation.goBack()),
  });
  return (
    <View style={styles.page}>
      <FooterQuestionLoop {...params} onNext={onNext} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.neutral.x100 } });

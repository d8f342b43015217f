import { View } from 'react-native';
import { PickingInput } from '@/app-components/form/PickingInput';
import { QuestionHeader } from '@/app-components/form/QuestionHeader';
import { type AnswerInputProps } from '@/model/Form';
import { parseFloatString } from '@/services/submission/small';
import { rem } from '@/theme/rem';
import { memoInput } from './memoInput';
import { questionTexts } from './questionTexts';

/** Pieces counted on a shelf may be many more than an order ever has. */
const MOST = 100_000;

export const QuantityField = memoInput(function QuantityField(props: AnswerInputProps<number>) {
  return (
    <View style={{ marginHorizontal: rem(24), marginBottom: rem(24) }}>
      <QuestionHeader {...questionTexts(props.question)} />
      <PickingInput
        value={props.answer ?? 0}
        maxValue={MOST}
        error={props.error}
        onChangeText={(quantity) => props.onChange(parseFloatString(String(quantity ?? '')))}
      />
    </View>
  );
});

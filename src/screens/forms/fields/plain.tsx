import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { type Answer, type ImageAnswer } from '@/model/Form';
import { parseFloatString } from '@/services/submission/small';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { type FieldProps } from '../fields.types';

const titled = (Input: (props: FieldProps) => React.ReactNode) =>
  function PlainField(props: FieldProps) {
    return (
      <View style={styles.field}>
        <Text style={styles.title}>{props.question.title}</Text>
        <Input {...props} />
        {props.error ? <Text style={styles.error}>{props.error}</Text> : null}
      </View>
    );
  };

const typed = (read: (text: string) => Answer) =>
  titled(({ answer, onChange }) => (
    <TextInput
      defaultValue={answer == null ? '' : String(answer)}
      onChangeText={(text) => onChange(read(text))}
      style={styles.input}
    />
  ));

export const PlainText = typed((text) => text);
export const PlainNumber = typed(parseFloatString);

export const PlainChoice = titled(({ question, answer, onChange }) => (
  <View>
    {question.question_options?.map(({ id, value }) => (
      <Pressable key={id} role="radio" aria-checked={answer === id} onPress={() => onChange(id)}>
        <Text style={styles.title}>{`${answer === id ? '●' : '○'} ${value}`}</Text>
      </Pressable>
    ))}
  </View>
));

const dot =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

export const PlainPicture = titled(({ answer, onChange }) => (
  <Pressable
    role="button"
    onPress={() => {
      const photos = (answer ?? []) as ImageAnswer[];
      onChange([...photos, { local: `${dot}#${photos.length}`, remote: '', meta: {} }]);
    }}
  >
    <Text style={styles.title}>{`+ ${((answer ?? []) as ImageAnswer[]).length}`}</Text>
  </Pressable>
));

const styles = StyleSheet.create({
  field: { marginHorizontal: 24, marginBottom: 24 },
  title: { ...typeface(font.body1), color: color.neutral.x700 },
  input: { height: 40, borderWidth: 1, borderColor: color.neutral.x500 },
  error: { ...typeface(font.body2), color: color.negative.x700 },
});

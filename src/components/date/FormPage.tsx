import { type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { usePauseKeyboardManager } from '@/platform/keyboard/keyboardManager';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font } from '@/theme/font';
import { Button } from '../Button';
import { Card } from '../Card';
import { Text } from '../Text';

type FormPageProps = {
  question: { type?: string; caption?: string; firstSlide?: boolean };
  page?: ReactNode;
  onBackButtonPress?: () => void;
  onNextButtonPress?: () => void;
  onDoneButtonPress?: () => void;
};

/** One page of a paged form. */
export function FormPage(props: FormPageProps) {
  usePauseKeyboardManager();
  const { type, caption, firstSlide } = props.question;
  const isLast = type === 'LAST';
  return (
    <KeyboardAvoidingView
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
      style={styles.screen}
    >
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Card containerStyle={styles.card}>
          {caption ? (
            <Text textStyle={isLast ? styles.lastCaption : styles.caption}>{caption}</Text>
          ) : null}
          {props.page}
        </Card>
      </ScrollView>
      <View style={styles.buttons}>
        {isLast ? (
          <Button
            text={strings.continue}
            containerStyle={styles.done}
            onPress={props.onDoneButtonPress}
          />
        ) : (
          <>
            {firstSlide ? (
              <View />
            ) : (
              <Button
                text={strings.back}
                backgroundColor={color.brand.primary}
                containerStyle={styles.turn}
                onPress={props.onBackButtonPress}
              />
            )}
            <Button
              text={strings.next}
              containerStyle={styles.turn}
              onPress={props.onNextButtonPress}
            />
          </>
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const width = dims.screenWidth - 32;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { alignItems: 'center', paddingVertical: 16 },
  card: { width },
  caption: { ...face(font.heading6), color: color.brand.primary },
  lastCaption: { ...face(font.heading1), textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  turn: { width: 120, height: 50 },
  done: { width, height: 50 },
});

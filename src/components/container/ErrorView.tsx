import { StyleSheet, View } from 'react-native';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { Button } from '../Button';
import { Card, CardSection } from '../Card';
import { Text } from '../Text';

type Props = { message: string; buttonText: string; onPress: () => void };

export const ErrorView = ({ message, buttonText, onPress }: Props) => (
  <View style={styles.screen}>
    <Card>
      <CardSection>
        <Text size="title" fontFamily="semibold">
          {strings.errorTitle}
        </Text>
      </CardSection>
      <CardSection>
        <Text size="regular">{message}</Text>
      </CardSection>
      <View style={styles.button}>
        <Button
          text={buttonText}
          noUppercase
          backgroundColor={color.brand.primary}
          fontColor={color.neutral.x100}
          onPress={onPress}
        />
      </View>
    </Card>
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: color.neutral.x300,
  },
  button: { paddingHorizontal: 32 },
});

import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { face } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;
const ids = componentTheme.testids.orderHandler;

type Props = { imageSource: ImageSourcePropType; text: string; testID?: string };

export function CarouselCard({ imageSource, text, testID }: Props) {
  return (
    <View style={styles.card} testID={testID}>
      <Image
        source={imageSource}
        resizeMode="contain"
        style={styles.picture}
        testID={ids.carouselImage}
      />
      <Text style={styles.text} testID={ids.carouselText}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 200, height: 200 },
  text: {
    ...face(font.body1),
    marginTop: 25,
    marginHorizontal: '10%',
    color: color.neutral.x600,
    textAlign: 'center',
  },
});

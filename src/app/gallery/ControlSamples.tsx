/*
 * Shows QoButton in a grid of types and sizes, followed by the plain Button in three states. Seven
 * types times three buttons give 21 QoButtons, none with a press handler.
 */
import { StyleSheet } from 'react-native';
import { Button } from '@/app-components/Button';
import { QoButton } from '@/app-components/QoButton';
import { color, face, font, icons, image, rem } from '@/theme';
import { Sample } from './Sample';

/**
 * The const assertion keeps the literal names; without it they would widen to string and no longer
 * fit a prop typed as a union of names. The names also serve as keys, so they must be unique.
 */
const types = [
  'primary',
  'secondary',
  'accent',
  'negative',
  'text',
  'text-negative',
  'link',
] as const;

export function ControlSamples() {
  // Spread into the three Buttons so that they share one look and differ just in picture and
  // loading state.
  const button = { textStyle: styles.label, containerStyle: styles.button };
  return (
    <>
      {types.map((type) => (
        <Sample key={type} name={`QoButton ${type}`} row>
          <QoButton type={type} label={icons.account} />
          <QoButton type={type} size="medium" label="medium" iconSource={image.icon.Copy} />
          <QoButton type={type} size="small" label="small" disabled />
        </Sample>
      ))}
      <Sample name="Button" row>
        <Button {...button} text="Guardar" />
        <Button {...button} text="Guardar" image={image.icon.Copy} imageStyle={styles.picture} />
        <Button {...button} text="Guardar" isLoading />
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    height: rem(40),
    paddingHorizontal: rem(16),
    borderRadius: rem(5),
    backgroundColor: color.informative.x300,
  },
  label: { ...face(font.heading6), color: color.brand.primary },
  picture: { width: rem(16), height: rem(16), marginRight: rem(8) },
});

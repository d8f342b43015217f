/*
 * Builds a card from optional sections, drawing just those whose prop is set. The card's type acts
 * on the whole: 'disable' reaches the texts and both kinds of button, and 'transparent' drops the
 * background but keeps the border. The component has no state and leaves presses to the buttons'
 * own props.
 */
import { StyleSheet, View } from 'react-native';
import { tokens } from '@/theme/tokens';
import { QoButton } from '../QoButton';
import { Tags } from '../tags/Tags';
import { type CardSections } from './card.types';
import { Descriptions, HelpText, Overline, Title } from './QoCardTexts';

const { color, space } = tokens.qo;

/** A bordered card that stacks its sections in a fixed order. */
export function QoCard(props: CardSections) {
  // Sections are tested for presence, not content, so an empty `tags` array still takes up its
  // margins.
  const { type = 'neutral', tags, overline, title, descriptions, helpText } = props;
  // Both kinds spread their own props first, so the size, disabled state and container style set
  // by the card win. `negativeSideButton` is taken out before the spread and only selects the text
  // type, replacing any type the side button brings. Keys are positions, so anything a button
  // remembers stays with its place if the order changes.
  const { buttons, sideButtons } = props;
  // Combined with each button's own flag by "or": a disabled card disables all its buttons, while
  // an enabled card leaves a button that is disabled by itself as it is. Tags do not receive it.
  const disabled = type === 'disable';

  return (
    <View style={[styles.card, type !== 'transparent' && styles.filled]}>
      {tags ? (
        <View style={styles.tags}>
          <Tags tags={tags} />
        </View>
      ) : null}
      {overline ? <Overline {...overline} disabled={disabled} /> : null}
      {title ? <Title {...title} disabled={disabled} /> : null}
      {descriptions ? (
        <Descriptions
          descriptions={descriptions}
          disabled={disabled}
          helpTextFollows={Boolean(helpText)}
          sideButtonsFollow={Boolean(sideButtons)}
        />
      ) : null}
      {helpText ? <HelpText {...helpText} disabled={disabled} /> : null}
      {buttons?.map((button, position) => (
        <QoButton
          key={position}
          {...button}
          size="medium"
          disabled={disabled || button.disabled}
          containerStyle={styles.button}
        />
      ))}
      {sideButtons ? (
        <View style={styles.sideButtons}>
          {sideButtons.map(({ negativeSideButton, ...button }, position) => (
            <QoButton
              key={position}
              {...button}
              type={negativeSideButton ? 'text-negative' : 'text'}
              size="small"
              disabled={disabled || button.disabled}
              containerStyle={styles.sideButton}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Main buttons stretch across the card one below the other; side buttons share a right-aligned row
 * and wrap when they run out of width.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginVertical: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: color.neutral.x300,
    borderRadius: 4,
  },
  filled: { backgroundColor: color.neutral.x100 },
  tags: { marginVertical: 4 },
  button: { alignSelf: 'stretch', marginVertical: 4 },
  sideButtons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    marginBottom: 4,
  },
  sideButton: { marginLeft: space.x4 },
});

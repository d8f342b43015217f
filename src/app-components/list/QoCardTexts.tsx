/*
 * Renders the text sections of a card: a small line above the title, the title row, the
 * description rows and the help text. Each component takes its section's data plus `disabled`, and
 * picks its text colour through `textColor`, so the disabled look is decided in one place. Text
 * and the icons beside it share tints. None of them holds state. `Descriptions` also has to be
 * told what comes below it, because its dividers and padding depend on the next section.
 */
import { StyleSheet, Text, View } from 'react-native';
import { typefaces } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { Icon } from '../Icon';
import { variantColors } from '../tags/variants';
import {
  type CardDescription,
  type CardHelpText,
  type CardOverline,
  type CardTitle,
} from './card.types';

const { color } = tokens.qo;

/** A disabled card is grey throughout. */
type Disabled = { disabled: boolean };

/**
 * `own` is the colour the text has while enabled. A disabled card ignores it, even where it
 * carries meaning, as in `HelpText`.
 */
const textColor = (disabled: boolean, own: string) => (disabled ? color.neutral.x400 : own);

export function Overline(props: CardOverline & Disabled) {
  // `type` is used as a key of `typefaces`, so each permitted value needs an entry there. The icon
  // is left out when absent, but the text element is rendered even without a title.
  const { title, icon, type = 'overline', maxLines = 1, disabled } = props;
  const tint = textColor(disabled, color.neutral.x600);
  return (
    <View style={styles.row}>
      {icon ? <Icon name={icon} size={16} color={tint} style={styles.before4} /> : null}
      <Text numberOfLines={maxLines} style={[styles.overline, typefaces[type], { color: tint }]}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Splits the row between title and label. With both present, each half starts at its natural
 * width: in a 300 wide row, halves that want 240 and 120 overflow by 60 and shrink in proportion,
 * to 200 and 100. With no label, the right half keeps just the width of its icon and the title's
 * half takes the rest.
 */
export function Title(props: CardTitle & Disabled) {
  const { title, heading = 4, label, iconStart, iconEnd, disabled } = props;
  const tint = textColor(disabled, color.neutral.x700);
  // Also colours the trailing icon, so that it matches the label and not the title.
  const labelTint = textColor(disabled, color.neutral.x600);
  return (
    <View style={styles.row}>
      <View style={[styles.row, Boolean(title) && styles.share]}>
        {iconStart ? <Icon name={iconStart} size={18} color={tint} style={styles.before8} /> : null}
        <Text
          numberOfLines={1}
          style={[typefaces[`heading${heading}`], styles.shrink, { color: tint }]}
        >
          {title}
        </Text>
      </View>
      <View style={[styles.row, styles.end, Boolean(label) && styles.share]}>
        {label ? (
          <Text numberOfLines={1} style={[typefaces.heading6, styles.shrink, { color: labelTint }]}>
            {label}
          </Text>
        ) : null}
        {iconEnd ? <Icon name={iconEnd} size={24} color={labelTint} style={styles.after8} /> : null}
      </View>
    </View>
  );
}

/**
 * The two flags describe the card below the last row; the rows themselves cannot know it.
 */
type DescriptionsProps = Disabled & {
  descriptions: readonly CardDescription[];
  helpTextFollows: boolean;
  sideButtonsFollow: boolean;
};

export function Descriptions(props: DescriptionsProps) {
  const { descriptions, disabled, helpTextFollows, sideButtonsFollow } = props;
  const tint = textColor(disabled, color.neutral.x700);

  // Descriptions carry no identifier, so the position serves as the key, and a changed list
  // updates the rows in place. An empty list renders nothing.
  return descriptions.map((description, position) => {
    const { icon, subtitle, body, subtitleFont = 'subtitle1', bodyFont = 'body2' } = description;
    // A divider separates a row from whatever text follows. Of three rows, 0 and 1 are lined, and
    // row 2 is lined just when help text comes next. An unlined last row above side buttons gets
    // `tight`, which replaces the vertical padding of 8 with 4 because it comes later in the style
    // array.
    const lined = position < descriptions.length - 1 || helpTextFollows;
    return (
      <View
        key={position}
        style={[
          styles.row,
          styles.description,
          lined && styles.lined,
          !lined && sideButtonsFollow && styles.tight,
        ]}
      >
        {icon ? (
          <Icon
            name={icon}
            size={16}
            color={textColor(disabled, color.neutral.x600)}
            style={styles.before8}
          />
        ) : null}
        {subtitle ? (
          <Text
            numberOfLines={1}
            style={[typefaces[subtitleFont], styles.stretch, { color: tint }]}
          >
            {subtitle}
          </Text>
        ) : null}
        {body ? (
          <Text
            numberOfLines={2}
            style={[
              typefaces[bodyFont],
              subtitle ? styles.stretchTwice : styles.stretch,
              { color: tint },
            ]}
          >
            {body}
          </Text>
        ) : null}
      </View>
    );
  });
}

export function HelpText({ icon, text, variant, disabled }: CardHelpText & Disabled) {
  // The variant supplies the enabled colour, for the icon as well as the text.
  const tint = textColor(disabled, variantColors(variant).textColor);
  return (
    <View style={[styles.row, styles.help]}>
      {icon ? <Icon name={icon} size={14} color={tint} style={styles.helpIcon} /> : null}
      <Text numberOfLines={3} style={[typefaces.caption, styles.shrink, { color: tint }]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `stretch` and `stretchTwice` divide a description row 1 to 2: with 300 left after the icon, the
 * subtitle gets 100 and the body 200. A subtitle or body on its own takes the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  stretch: { flex: 1 },
  // Half the row, or more if the other half has room: a shift's hours must not be truncated.
  share: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  stretchTwice: { flex: 2 },
  shrink: { flexShrink: 1 },
  before4: { marginRight: 4 },
  before8: { marginRight: 8 },
  after8: { marginLeft: 8 },
  overline: { flexShrink: 1, textTransform: 'uppercase' },
  description: { paddingVertical: 8 },
  tight: { paddingVertical: 4 },
  lined: { borderBottomWidth: 1, borderBottomColor: color.neutral.x300 },
  help: { marginTop: 8 },
  helpIcon: { marginLeft: 4, marginRight: 8 },
});

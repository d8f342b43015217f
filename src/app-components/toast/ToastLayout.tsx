import { Pressable, StyleSheet, View } from 'react-native';
import { typeface } from '@/theme/font';
import { isGlyph } from '@/theme/glyphs';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from '../hitSlop';
import { Icon } from '../Icon';
import { cut } from '../text/markup';
import { TextTokenize } from '../text/TextTokenize';
import { componentTheme } from '../theme';
import { type ToastExtras, type ToastType } from './toast.types';

const { color, font, space } = tokens.qo;

const variants = {
  success: { glyph: 'check-circle', tint: color.positive.x700, fill: color.positive.x300 },
  error: { glyph: 'information', tint: color.negative.x700, fill: color.negative.x300 },
  informative: { glyph: 'information', tint: color.informative.x700, fill: color.informative.x300 },
  warning: { glyph: 'information', tint: color.warning.x700, fill: color.warning.x300 },
  chat: { glyph: 'chat', tint: color.neutral.x100, fill: color.neutral.x100 },
} as const;

const MAX_TITLE_LENGTH = 40;
const MAX_BODY_LENGTH = 120;

type Props = {
  type: Exclude<ToastType, 'banner'>;
  title?: string;
  body?: string;
  extras?: ToastExtras;
  onClose: () => void;
};

export function ToastLayout({ type, title = '', body = '', extras = {}, onClose }: Props) {
  const { glyph, tint, fill } = variants[type];
  const chat = type === 'chat';
  const shortTitle = cut(title, MAX_TITLE_LENGTH);

  return (
    <View style={[styles.row, { backgroundColor: fill }, chat && styles.card]}>
      {chat ? (
        <View style={[styles.badge, { backgroundColor: extras.color ?? color.brand.primary }]}>
          <Icon name={isGlyph(extras.icon) ? extras.icon : glyph} size={16} color={tint} />
        </View>
      ) : (
        <Icon name={glyph} size={24} color={tint} />
      )}
      <View style={styles.texts}>
        {shortTitle ? (
          <TextTokenize numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
            {shortTitle}
          </TextTokenize>
        ) : null}
        <TextTokenize numberOfLines={3} ellipsizeMode="tail" style={styles.body}>
          {cut(body, MAX_BODY_LENGTH)}
        </TextTokenize>
        {extras.actionButtons?.map(({ label, onActionPress }) => (
          <Pressable
            key={label}
            role="button"
            hitSlop={hitSlopFor(font.link.lineHeight)}
            onPress={onActionPress}
          >
            <TextTokenize style={[styles.action, { color: tint }]}>{label}</TextTokenize>
          </Pressable>
        ))}
      </View>
      {extras.hasCloseIcon ? (
        <Pressable
          role="button"
          aria-label={componentTheme.string.close}
          hitSlop={hitSlopFor(24)}
          onPress={onClose}
        >
          <Icon name="close" size={24} color={color.neutral.x500} />
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: space.x4,
    paddingVertical: space.x3,
  },
  card: {
    alignItems: 'center',
    marginHorizontal: space.x4,
    borderRadius: space.x2,
    shadowColor: 'black',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  texts: { flex: 1, marginHorizontal: space.x3 },
  title: { ...typeface(font.subtitle1), letterSpacing: 0.15, color: color.neutral.x700 },
  body: { ...typeface(font.body1), letterSpacing: 0.15, color: color.neutral.x700 },
  action: { ...typeface(font.link), marginTop: space.x2, textDecorationLine: 'underline' },
});

/*
 * Provides the page frame and the full-area messages of the reservation views. LoadFailed and
 * CalendarNotice are both built on Centred, so a change to its gap or padding moves both.
 */
import { type ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { PageView } from '@/components/container/PageView';
import { headerHeight } from '@/components/header/headerStyles';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { rem } from '@/theme/rem';

/** The state of a view's first load. A failed reload leaves it "loaded". */
export type LoadStatus = 'loading' | 'failed' | 'loaded';

/** The space under the navigator's header. */
export const Page = ({ children }: { children: ReactNode }) => (
  <PageView style={styles.page}>{children}</PageView>
);

/**
 * Uses flexGrow, which fills the free height without capping it, so content taller than the parent
 * keeps its own size.
 */
export const Centred = ({ children }: { children: ReactNode }) => (
  <View style={styles.centred}>{children}</View>
);

/**
 * Holds no load state: the caller decides when to show it and what onRetry loads again.
 */
export const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <Centred>
    <Icon name="network-strength-4-alert" size={48} color={color.neutral.x400} />
    <QoText isCentred>{strings.networkServerError}</QoText>
    <QoButton type="secondary" size="medium" label={strings.retry} onPress={onRetry} />
  </Centred>
);

type NoticeProps = {
  picture: ImageSourcePropType;
  title: string;
  text: string;
  children?: ReactNode;
};

/**
 * The picture is hidden from screen readers, so whatever it conveys must also be said in `title`
 * or `text`. Children, such as a button, come below the text.
 */
export const CalendarNotice = ({ picture, title, text, children }: NoticeProps) => (
  <Centred>
    <Image aria-hidden source={picture} resizeMode="contain" style={styles.picture} />
    <QoText isCentred type="heading5" color={color.neutral.x700}>
      {title}
    </QoText>
    <QoText isCentred type="body2">
      {text}
    </QoText>
    {children}
  </Centred>
);

/**
 * A function rather than a constant, so that the label is read at each call and not fixed when the
 * module loads.
 */
export const bookedTag = () => ({ icon: 'Check', name: strings.turnReserved, variant: 'positive' });

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: headerHeight, backgroundColor: color.neutral.x100 },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  picture: { width: rem(130), height: rem(130) },
});

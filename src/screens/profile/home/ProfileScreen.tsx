/*
 * Lays out the profile page and connects the hooks that do its work. `useProfileMenu` supplies the
 * entries and the modal's state, `useMetrics` the figures for the header, and `useLogout` the
 * logout with its overlay. One shared scroll offset links the list to the header: the list writes
 * it, the header shrinks by it, and the list's own padding follows it. The popup is opened through
 * a ref, while the modal and the overlay are mounted just as long as their flags are set.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { Icon } from '@/app-components/Icon';
import { QoButton } from '@/app-components/QoButton';
import { Container } from '@/components/container/Container';
import { Loading } from '@/components/Loading';
import { type PopupHandle } from '@/components/modals/Popup';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { BAND_HEIGHT, COLLAPSE_DISTANCE, MetricsHeader } from '../metrics/MetricsHeader';
import { useMetrics } from '../metrics/useMetrics';
import { CredentialModal } from './CredentialModal';
import { PendingOrdersPopup } from './PendingOrdersPopup';
import { useLogout } from './useLogout';
import { type ProfileMenuEntry, useProfileMenu } from './useProfileMenu';
import { VersionFooter } from './VersionFooter';

export function ProfileScreen(props: ScreenProps<'ProfileScreen'>) {
  const { entries, isCredentialModalVisible, onCredentialAction } = useProfileMenu(props);
  const metrics = useMetrics();
  const warning = useRef<PopupHandle>(null);
  // The arrow reads `warning.current` when the refusal happens. During the first render the ref is
  // still null, so taking `open` from it here would give nothing to call.
  const { isLeaving, onPressLogout } = useLogout(props.navigation, () => warning.current?.open());

  // A shared value lets the header and the padding follow the scroll without a React render for
  // each scroll event.
  const scrollOffset = useSharedValue(0);
  // The padding derived from this offset starts at 32 and is full at 174, where the header has
  // lost all of its 110 points. Halfway, at an offset of 103, it is 55. Outside that range `clamp`
  // holds it at 0 or 110.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) =>
    scrollOffset.set(contentOffset.y),
  );
  // Makes up for the collapsing header, or the menu would move faster than the finger.
  const scrollStyle = useAnimatedStyle(() => ({
    paddingVertical: interpolate(
      scrollOffset.get(),
      [32, BAND_HEIGHT],
      [0, COLLAPSE_DISTANCE],
      'clamp',
    ),
  }));

  // With metrics, the list slides under the carousel, which hangs 62 points below the band. The
  // top padding of 96 clears it and leaves 34 before the heading. Without metrics nothing hangs
  // down, so 32 is enough. The overlay comes last in the tree so that it lies over the page during
  // logout.
  return (
    <Container navigation={props.navigation} style={styles.screen}>
      <MetricsHeader data={metrics} scrollOffset={scrollOffset} />
      <Animated.ScrollView
        bounces={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={scrollStyle}
        contentContainerStyle={[styles.list, { paddingTop: metrics.length > 0 ? 96 : 32 }]}
      >
        <QoText role="heading" type="heading5" color={color.neutral.x700} style={styles.title}>
          {strings.yourInfo}
        </QoText>
        {entries.map((entry) => (
          <ProfileItem key={entry.testID} {...entry} />
        ))}
        <QoButton
          type="text"
          label={strings.logout}
          onPress={onPressLogout}
          containerStyle={styles.logout}
          testID={testids.profileScreen.closeSession}
        />
        <VersionFooter />
      </Animated.ScrollView>
      <PendingOrdersPopup popup={warning} />
      {isCredentialModalVisible ? <CredentialModal onPressHandler={onCredentialAction} /> : null}
      {isLeaving ? <Loading /> : null}
    </Container>
  );
}

/**
 * Draws one menu row from an entry whose `testID` also serves as the React key in the list, so two
 * entries must not share one. The title's `flex: 1` takes the space between the icons, which keeps
 * the chevron at the right edge even when a long title wraps.
 */
export function ProfileItem({ iconName, title, onPress, testID }: ProfileMenuEntry) {
  return (
    <Pressable
      role="button"
      aria-label={title}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && styles.pressedItem]}
      testID={testID}
    >
      <Icon name={iconName} size={24} color={color.neutral.x600} />
      <QoText type="subtitle1" color={color.neutral.x700} style={styles.itemTitle}>
        {title}
      </QoText>
      <Icon name="chevron-right" size={20} color={color.neutral.x600} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: color.neutral.x200 },
  // Always long enough to scroll the header away.
  list: { minHeight: dims.screenHeight, paddingHorizontal: rem(16), paddingBottom: 96 },
  title: { marginBottom: 8 },
  item: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.neutral.x300,
  },
  pressedItem: { opacity: 0.6 },
  itemTitle: { flex: 1 },
  logout: { marginVertical: 16 },
});

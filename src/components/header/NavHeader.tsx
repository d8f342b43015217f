/*
 * Lays out a header row: the left button, an optional close icon, the title, then a right-hand
 * group. It holds no state, so the props alone decide what appears. The right-hand group can stack
 * up to three things: the stores toggle, the one control that RightControl picks from
 * rightButtons, and the filter button. Presses go out through the callbacks, except that the
 * balance and filter buttons are given navigation instead.
 */
import { type ReactNode } from 'react';
import {
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { hitSlopFor } from '@/app-components/hitSlop';
import { Icon } from '@/app-components/Icon';
import { Spinner } from '@/app-components/Spinner';
import { strings } from '@/locales';
import { type Navigator } from '@/services/navigation/navigation';
import { color } from '@/theme/color';
import { icons } from '@/theme/icons';
import { BalanceButtons } from './BalanceButtons';
import { headerStyles } from './headerStyles';
import { MapListButton } from './MapListButton';
import {
  CameraButton,
  DownloadButton,
  FilterButton,
  LinkButton,
  RefreshButton,
} from './NavHeaderButtons';
import { NavTitle } from './NavTitle';

/**
 * Both 'none' and leaving the prop out draw no control, but they lay out differently beside a left
 * button: 'none' packs the row to the start, while omission reserves a fixed width on the right.
 */
type RightButtons = 'balance' | 'camera' | 'downloadID' | 'link' | 'refresh' | 'spinner' | 'none';

export type NavHeaderProps = {
  title?: string;
  /**
   * Passing this also changes the title's accessibility role from heading to button.
   */
  titleAction?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  leftButton?: ReactNode;
  /** Shows a close icon after the left button. */
  closeIcon?: unknown;
  /**
   * Has no effect unless closeIcon is truthy, since the touchable is not rendered otherwise.
   */
  closeIconAction?: () => void;
  rightButtons?: RightButtons;
  /**
   * Ignored for 'balance' and 'spinner', which are not given it.
   */
  rightAction?: () => void;
  navigation?: Navigator;
  /** Shows the stores' map/list toggle. */
  isStores?: boolean;
  /**
   * Independent of rightButtons, so the filter can stand next to another control. It needs
   * navigation, or pressing it does nothing.
   */
  showFilter?: boolean;
  removeShadow?: boolean;
  /**
   * One colour string. An empty one keeps the brand colour of the container style.
   */
  backgroundColors?: string;
  /**
   * Applied last, so it wins over the shadow and over backgroundColors.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The header of most tabs and full-screen pages. */
export function NavHeader(props: NavHeaderProps) {
  const { leftButton, rightButtons, navigation } = props;
  // The title sits next to the left button only with "none".
  const packed = Boolean(leftButton) && rightButtons === 'none';
  // True only when rightButtons is omitted, not when it is 'none', so packed and balanced can
  // never both hold.
  const balanced = Boolean(leftButton) && !rightButtons;
  return (
    <View
      style={[
        headerStyles.container,
        !props.removeShadow && headerStyles.withShadow,
        props.backgroundColors ? { backgroundColor: props.backgroundColors } : null,
        props.containerStyle,
      ]}
    >
      <View style={[headerStyles.content, packed && headerStyles.packed]}>
        {leftButton}
        {props.closeIcon ? (
          <TouchableOpacity
            role="button"
            aria-label={strings.close}
            hitSlop={hitSlopFor(25)}
            onPress={props.closeIconAction}
            style={headerStyles.closeIcon}
          >
            <Icon name={icons.close} size={25} color={color.neutral.x100} />
          </TouchableOpacity>
        ) : null}
        {props.title ? (
          <NavTitle
            text={props.title}
            onPress={props.titleAction}
            titleStyle={props.titleStyle}
            containerStyle={[
              headerStyles.title,
              !leftButton && !props.closeIcon && headerStyles.titleAtStart,
              props.titleContainerStyle,
            ]}
          />
        ) : null}
        <View style={[headerStyles.rightButtons, balanced && headerStyles.noRightButtons]}>
          {props.isStores ? <MapListButton /> : null}
          <RightControl name={rightButtons} onPress={props.rightAction} navigation={navigation} />
          {props.showFilter ? <FilterButton navigation={navigation} /> : null}
        </View>
      </View>
    </View>
  );
}

function RightControl(props: {
  name?: RightButtons;
  onPress?: () => void;
  navigation?: Navigator;
}) {
  const { name, onPress } = props;
  switch (name) {
    case 'balance':
      return <BalanceButtons navigation={props.navigation} />;
    case 'camera':
      return <CameraButton onPress={onPress} />;
    case 'downloadID':
      return <DownloadButton onPress={onPress} />;
    case 'link':
      return <LinkButton onPress={onPress} />;
    case 'refresh':
      return <RefreshButton onPress={onPress} />;
    case 'spinner':
      return <Spinner size="small" color={color.neutral.x100} style={headerStyles.spinner} />;
    // Covers 'none' and undefined. A new name added to RightButtons also ends here, drawing
    // nothing, until it gets its own case.
    default:
      return null;
  }
}

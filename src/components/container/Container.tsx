import { CommonActions } from '@react-navigation/native';
import { type ReactNode } from 'react';
import {
  ImageBackground,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { usePaddedStyle } from '@/platform/display/bottomInset';
import { type Navigator } from '@/services/navigation/navigation';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { getHeaderHeight } from '@/theme/screenMetrics';
import { ErrorHandler } from './ErrorHandler';
import { NavMenu } from './NavMenu';
import { useForeground } from './useForeground';

type ContainerProps = {
  children?: ReactNode;
  backgroundImage?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  /** The content goes on under the system's navigation bar. */
  isEdgeToEdge?: boolean;
  /** Absent on the splash screen, which moves to the gate once the session is ready. */
  navigation?: Navigator;
};

/** A screen's root view, clear of the system's bars. Also renders session errors and the about menu. */
export function Container(props: ContainerProps) {
  const { children, backgroundImage, isEdgeToEdge, navigation } = props;
  const { error, isNavMenuVisible } = useSession();
  const goToGate = () => navigation?.dispatch(CommonActions.navigate('AuthScreen'));
  useForeground(goToGate);

  const style = [styles.root, props.style];
  const paddedStyle = usePaddedStyle(style);
  const rootStyle = isEdgeToEdge ? style : paddedStyle;
  const content = (
    <>
      {children}
      {isNavMenuVisible ? <NavMenu /> : null}
      {error ? <ErrorHandler error={error} goToGate={goToGate} /> : null}
    </>
  );
  return backgroundImage ? (
    <ImageBackground source={backgroundImage} style={rootStyle} imageStyle={styles.background}>
      {content}
    </ImageBackground>
  ) : (
    <View style={rootStyle}>{content}</View>
  );
}

const styles = StyleSheet.create({
  // The navigator renders transparent headers over the screen, which starts at the very top.
  root: { flex: 1, paddingTop: getHeaderHeight(), backgroundColor: color.brand.primary },
  // On the web a bundled image keeps its own size, and would overflow the screen.
  background: { width: '100%', height: '100%' },
});

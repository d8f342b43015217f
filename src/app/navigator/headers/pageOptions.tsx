import { type ReactElement } from 'react';
import { BackButton } from '@/components/header/BackButton';
import { BalanceButtons } from '@/components/header/BalanceButtons';
import { NavHeader, type NavHeaderProps } from '@/components/header/NavHeader';
import { strings, type TextKey } from '@/locales';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { StyleBarBalance } from '@/theme/header';
import { type OptionsOf, type RouteInView } from './options.types';

export const noHeader: OptionsOf = () => ({ headerShown: false });

/** The screen reaches up behind its header, which may be the screen's own. */
export const transparent: OptionsOf = () => ({ headerTransparent: true });

export const withoutBack: OptionsOf = () => ({
  headerTransparent: true,
  headerBackVisible: false,
  gestureEnabled: false,
});

const drawnOver =
  (draw: (view: RouteInView) => ReactElement): OptionsOf =>
  (view) => ({ headerTransparent: true, header: () => draw(view) });

/** Pages from outside stand under a dark bar. */
const dark = color.neutral.x700;

/** A header that holds its own title and buttons. */
export const navHeader = (title: TextKey, props: Omit<NavHeaderProps, 'title'> = {}): OptionsOf =>
  drawnOver(({ navigation }) => (
    <NavHeader title={strings[title]} rightButtons="balance" navigation={navigation} {...props} />
  ));

type Right = Pick<NavHeaderProps, 'rightButtons' | 'rightAction' | 'backgroundColors'>;

/** The same, with the way back. */
export const navHeaderWithBack = (
  title: TextKey,
  right: (params: Record<string, unknown>) => Right = () => ({}),
): OptionsOf =>
  drawnOver(({ navigation, route }) => (
    <NavHeader
      title={strings[title]}
      leftButton={<BackButton goBack={navigation.goBack} />}
      navigation={navigation}
      {...right((route.params ?? {}) as Record<string, unknown>)}
    />
  ));

/** A function that the screen has put among its parameters. */
const action = (value: unknown) =>
  typeof value === 'function' ? () => void (value as () => unknown)() : undefined;

export const coursesHeader = navHeaderWithBack('myCourses', ({ refresh }) => ({
  rightButtons: 'refresh',
  rightAction: action(refresh),
}));

export const releaseNotesHeader = navHeaderWithBack('release_notes', ({ openInBrowser }) => ({
  rightButtons: 'link',
  rightAction: action(openInBrowser),
  backgroundColors: dark,
}));

export const referralsHeader = navHeaderWithBack('referralHowItWorksTitle', () => ({
  rightButtons: 'balance',
  backgroundColors: dark,
}));

export const digitalIdHeader = drawnOver(({ navigation, route }) => {
  const { downloading, downloadID } = (route.params ?? {}) as Record<string, unknown>;
  return (
    <NavHeader
      title={strings.myDigitalId}
      leftButton={<BackButton isModal goBack={navigation.goBack} />}
      rightButtons={downloading ? 'spinner' : 'downloadID'}
      rightAction={action(downloadID)}
    />
  );
});

const CloseHeader = ({ onClose }: { onClose: () => void }) => (
  <NavHeader
    title={strings.close}
    titleAction={onClose}
    rightButtons="none"
    backgroundColors={dark}
    titleContainerStyle={{ marginLeft: 16 }}
  />
);

export const closeHeader = drawnOver(({ navigation }) => (
  <CloseHeader onClose={navigation.goBack} />
));

/** Leaving the policy's page brings back the dialog that asks to accept it. */
function PolicyCloseHeader({ navigation }: { navigation: ScreenNavigation }) {
  const { showUpdatedPrivacyPolicy } = useSession();
  const onClose = () => {
    showUpdatedPrivacyPolicy();
    navigation.navigate('App');
  };
  return <CloseHeader onClose={onClose} />;
}

/** Swiping back would lead past the dialog that the worker has to answer, to the login. */
export const policyHeader: OptionsOf = (view) => ({
  ...drawnOver(({ navigation }) => <PolicyCloseHeader navigation={navigation} />)(view),
  gestureEnabled: false,
});

const brandBar = {
  headerTintColor: StyleBarBalance.headerTintColor,
  headerTitleStyle: StyleBarBalance.headerTitleStyle,
  headerStyle: { backgroundColor: color.brand.primary },
};

/** A header of the wallet; the screen may set the title itself. */
export const walletHeader =
  (title?: TextKey): OptionsOf =>
  () => ({ ...brandBar, title: title ? strings[title] : '' });

const balanceChip = (navigation: ScreenNavigation) => () => (
  <BalanceButtons navigation={navigation} onPress={() => navigation.navigate('BalanceScreen')} />
);

export const walletHeaderWithBalance =
  (title?: TextKey): OptionsOf =>
  (view) => ({ ...walletHeader(title)(view), headerRight: balanceChip(view.navigation) });

export const noBalanceHeader: OptionsOf = ({ navigation }) => ({
  headerTransparent: true,
  title: '',
  headerLeft: () => <BackButton goBack={navigation.goBack} color={color.neutral.x700} size={24} />,
  headerRight: balanceChip(navigation),
});

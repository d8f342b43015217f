import { type ReactElement } from 'react';
import { BackButton } from '@/components/header/BackButton';
import { BalanceButtons } from '@/components/header/BalanceButtons';
import { NavHeader, type NavHeaderProps } from '@/components/header/NavHeader';
import { strings, type TextKey } from '@/locales';
import { type RouteParams } from '@/model/routeParams';
import { type RouteName } from '@/model/routes';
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
  <Name extends RouteName = RouteName>(
    draw: (view: RouteInView<Name>) => ReactElement,
  ): OptionsOf<Name> =>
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
export const navHeaderWithBack = <Name extends RouteName = RouteName>(
  title: TextKey,
  right: (params: RouteParams[Name] | undefined) => Right = () => ({}),
): OptionsOf<Name> =>
  drawnOver(({ navigation, route }) => (
    <NavHeader
      title={strings[title]}
      leftButton={<BackButton goBack={navigation.goBack} />}
      navigation={navigation}
      {...right(route.params)}
    />
  ));

export const coursesHeader = navHeaderWithBack<'TargetsListScreen'>('myCourses', (params) => ({
  rightButtons: 'refresh',
  rightAction: params?.refresh,
}));

export const releaseNotesHeader = navHeaderWithBack<'ReleaseNotes'>('release_notes', (params) => ({
  rightButtons: 'link',
  rightAction: params?.openInBrowser,
  backgroundColors: dark,
}));

export const referralsHeader = navHeaderWithBack('referralHowItWorksTitle', () => ({
  rightButtons: 'balance',
  backgroundColors: dark,
}));

export const digitalIdHeader = drawnOver<'DigitalIDScreen' | 'DigitalIDModalScreen'>(
  ({ navigation, route }) => {
    const { downloading, downloadID } = route.params ?? {};
    return (
      <NavHeader
        title={strings.myDigitalId}
        leftButton={<BackButton isModal goBack={navigation.goBack} />}
        rightButtons={downloading ? 'spinner' : 'downloadID'}
        rightAction={downloadID}
      />
    );
  },
);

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

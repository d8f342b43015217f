/*
 * Builds header options for account, wallet, sign-up and other pages. Some replace the whole
 * header with a `NavHeader` laid over the screen, through `overlayHeader`; others only set fields
 * such as the title, colours and right-hand button, which the stack's own header then draws.
 * Buttons for refreshing, opening in the browser or downloading take their callbacks from the
 * route params, so they have no action until the params carry one.
 */
import { type ReactElement } from 'react';
import { BackButton } from '@/components/header/BackButton';
import { BalanceButtons } from '@/components/header/BalanceButtons';
import { NavHeader, type NavHeaderProps } from '@/components/header/NavHeader';
import { strings, type TextKey } from '@/locales';
import { type RouteParams } from '@/model/routeParams';
import { type RouteName } from '@/model/routes';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { homeRoute } from '@/services/navigation/signupRoutes';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { StyleBarBalance } from '@/theme/header';
import { rem } from '@/theme/rem';
import { type OptionsOf, type OptionsContext } from './options.types';

export const noHeader: OptionsOf = () => ({ headerShown: false });

/** The screen extends behind the header, and may render its own. */
export const transparent: OptionsOf = () => ({ headerTransparent: true });

/**
 * Hiding the button is not enough to keep the user here: `gestureEnabled` also has to be off, or a
 * swipe on iOS would still go back.
 */
export const withoutBack: OptionsOf = () => ({
  headerTransparent: true,
  headerBackVisible: false,
  gestureEnabled: false,
});

/** The screen adds its title and its own back button, which may ask before leaving. */
export const onboardingHeader: OptionsOf = () => ({
  headerBackVisible: false,
  headerTitleAlign: 'center',
});

/**
 * `header` replaces the stack's header, so options such as `headerTitle` or `headerRight` have no
 * effect with it. `headerTransparent` lets the screen start at the top edge, beneath the overlay.
 */
const overlayHeader =
  <Name extends RouteName = RouteName>(
    render: (context: OptionsContext<Name>) => ReactElement,
  ): OptionsOf<Name> =>
  (context) => ({ headerTransparent: true, header: () => render(context) });

/** External web pages get a dark header. */
const dark = color.neutral.x700;

/**
 * `props` is spread last, so a caller can replace the default balance buttons.
 */
export const navHeader = (title: TextKey, props: Omit<NavHeaderProps, 'title'> = {}): OptionsOf =>
  overlayHeader(({ navigation }) => (
    <NavHeader title={strings[title]} rightButtons="balance" navigation={navigation} {...props} />
  ));

type Right = Pick<NavHeaderProps, 'rightButtons' | 'rightAction' | 'backgroundColors'>;

/** `navHeader` with a back button. */
export const navHeaderWithBack = <Name extends RouteName = RouteName>(
  title: TextKey,
  right: (params: RouteParams[Name] | undefined) => Right = () => ({}),
): OptionsOf<Name> =>
  overlayHeader(({ navigation, route }) => (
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

/**
 * While `downloading` is set, a spinner takes the place of the download button. With no params
 * yet, the header shows the button without an action.
 */
export const digitalIdHeader = overlayHeader<'DigitalIDScreen' | 'DigitalIDModalScreen'>(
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

export const closeHeader = overlayHeader(({ navigation }) => (
  <CloseHeader onClose={navigation.goBack} />
));

/** Leaving the policy page reopens the dialog that asks to accept it. */
function PolicyCloseHeader({ navigation }: { navigation: ScreenNavigation }) {
  // Hooks need a component, which is why this header is one rather than a plain render callback
  // like the one in `closeHeader`.
  const { showUpdatedPrivacyPolicy, userTypeId } = useSession();
  const onClose = () => {
    showUpdatedPrivacyPolicy();
    navigation.navigate(homeRoute({ userTypeId }));
  };
  return <CloseHeader onClose={onClose} />;
}

/** Swiping back would skip the mandatory dialog and land on the login. */
export const policyHeader: OptionsOf = (context) => ({
  ...overlayHeader(({ navigation }) => <PolicyCloseHeader navigation={navigation} />)(context),
  gestureEnabled: false,
});

const brandBar = {
  headerTintColor: StyleBarBalance.headerTintColor,
  headerTitleStyle: StyleBarBalance.headerTitleStyle,
  headerStyle: { backgroundColor: color.brand.primary },
};

/** The screen may override the title. */
export const walletHeader =
  (title?: TextKey): OptionsOf =>
  () => ({ ...brandBar, title: title ? strings[title] : '' });

/**
 * Returns a render function rather than an element, because the header calls `headerRight` itself.
 */
const balanceChip = (navigation: ScreenNavigation) => () => (
  <BalanceButtons navigation={navigation} onPress={() => navigation.navigate('BalanceScreen')} />
);

/**
 * The title size follows `rem` but stops at 18: a `rem(18)` of 16 gives 16, one of 21 gives 18.
 * `headerTitleStyle` replaces the whole object from `walletHeader`, so the brand style has to be
 * spread in again.
 */
export const walletHeaderWithBalance =
  (title?: TextKey): OptionsOf =>
  (context) => ({
    ...walletHeader(title)(context),
    // On a narrow screen the title would run into the chip.
    headerTitleStyle: { ...brandBar.headerTitleStyle, fontSize: Math.min(rem(18), 18) },
    headerRight: balanceChip(context.navigation),
  });

/**
 * No `headerStyle` is set, so `StackHeader` uses its transparent fill. `headerLeft` takes the
 * place of the default back button, whose colour would be `x100`, and shows even when there is no
 * previous screen.
 */
export const noBalanceHeader: OptionsOf = ({ navigation }) => ({
  headerTransparent: true,
  title: '',
  headerLeft: () => <BackButton goBack={navigation.goBack} color={color.neutral.x700} size={24} />,
  headerRight: balanceChip(navigation),
});

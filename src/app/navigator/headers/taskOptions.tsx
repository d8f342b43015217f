/*
 * Builds the header options of the picking, delivery and product screens. The drawer builders turn
 * the route and the navigation state into a `Step`, which supplies the title, the buttons and the
 * back behaviour, and `taskRules` decides whether going back leads to the previous screen or to
 * the top of the stack. Steps publish their title and callbacks through params, so the options
 * have to be recomputed when those change.
 */
import { type NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { BackButton } from '@/components/header/BackButton';
import { CheckinStatus } from '@/components/header/CheckinStatus';
import { linkStyles } from '@/components/header/headerStyles';
import { IconButton } from '@/components/header/IconButton';
import { NavHeader } from '@/components/header/NavHeader';
import { NavTitle } from '@/components/header/NavTitle';
import { strings, type TextKey } from '@/locales';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { isMerchandising } from '@/services/quests/questRules';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { icons } from '@/theme/icons';
import { StyleFont } from '@/theme/styles';
import { type OptionsOf, type OptionsContext } from './options.types';
import { DeliveryButtons, PickingButtons } from './TaskButtons';
import { deliveryGoesToTop, pickingGoesToTop, type Step, stepOf } from './taskRules';

const brandHeader: NativeStackNavigationOptions = {
  headerStyle: { backgroundColor: color.brand.primary },
  headerTintColor: color.neutral.x100,
};

/** Small enough to fit next to three buttons. */
const titleFont = typeface(font.heading5);

/**
 * Calling this again later picks up the navigation state of that moment, but the route stays the
 * one in `context`.
 */
const currentStep = ({ route, navigation }: OptionsContext): Step =>
  stepOf(route, navigation.getState());

function leave(navigation: ScreenNavigation, isToTop: boolean) {
  if (isToTop) navigation.popToTop();
  else navigation.goBack();
}

export function pickingDrawerOptions(
  title: TextKey,
  { hideButtons = false, hideCheckinStatus = false } = {},
): OptionsOf {
  return (context) => {
    const step = currentStep(context);
    // The step is read on press, not taken from the render. A `customGoBack` takes over
    // completely: neither `onGoBack` nor `leave` runs. Otherwise `onGoBack` runs first and the
    // step is read again after it, so a navigation it causes counts in the choice of where to go.
    const onPressBack = () => {
      const { screen } = currentStep(context);
      if (typeof screen.customGoBack === 'function') return screen.customGoBack();
      screen.onGoBack?.();
      leave(context.navigation, pickingGoesToTop(currentStep(context)));
    };
    // A title in `step.screen` overrides the default one, which is looked up by its key on render.
    return {
      ...brandHeader,
      headerLeft: () => <BackButton goBack={onPressBack} />,
      headerTitle: () => (
        <CheckinStatus
          text={step.screen.title || strings[title]}
          titleStyle={titleFont}
          hideCheckinStatus={hideCheckinStatus}
        />
      ),
      headerRight: hideButtons
        ? undefined
        : () => <PickingButtons step={step} navigation={context.navigation} />,
    };
  };
}

export function deliveryDrawerOptions(
  title: TextKey | '',
  { hideChatAndSupport = false, hideCheckinStatus = false } = {},
): OptionsOf {
  return (context) => {
    const step = currentStep(context);
    // `onGoBack` runs before leaving, while the step is still on the stack. Unlike in picking, no
    // `customGoBack` can replace the leaving.
    const onPressBack = () => {
      currentStep(context).screen.onGoBack?.();
      leave(context.navigation, deliveryGoesToTop(step));
    };
    return {
      ...brandHeader,
      headerLeft: () => <BackButton goBack={onPressBack} />,
      headerTitle: () => (
        <CheckinStatus
          text={step.screen.title || (title && strings[title])}
          titleStyle={titleFont}
          hideCheckinStatus={hideCheckinStatus}
        />
      ),
      // `hideChatAndSupport` removes chat and support but keeps the call and menu buttons, so the
      // right side is never empty here.
      headerRight: () => (
        <DeliveryButtons
          step={step}
          navigation={context.navigation}
          hasChatAndSupport={!hideChatAndSupport}
        />
      ),
    };
  };
}

/**
 * Sets no `headerLeft`, so the stack header shows its default back button when there is a screen
 * to go back to.
 */
export const orderScreensOptions =
  (title: TextKey): OptionsOf =>
  () => ({ ...brandHeader, headerTitle: () => <CheckinStatus text={strings[title]} /> });

export const merchandisingSearchOptions =
  (title: TextKey): OptionsOf =>
  () => ({
    ...brandHeader,
    headerTitle: () => <NavTitle text={strings[title]} titleStyle={StyleFont.bold} />,
  });

export const productReviewOptions: OptionsOf = ({ navigation }) => ({
  ...brandHeader,
  headerLeft: () => <BackButton isModal goBack={navigation.goBack} />,
  headerTitle: () => <NavTitle text={strings.reviewProductOrder} titleStyle={{ lineHeight: 21 }} />,
});

/** Customer orders get their own header colour and a button to report the product. */
export const productDetailsOptions: OptionsOf<'FormPickingProductDetails'> = ({
  route,
  navigation,
}) => {
  const { quest, product } = route.params ?? {};
  // The report button needs a customer order, its quest and the product, as the last two are
  // passed on to `ModalReportProblem`. With any of the three missing, the right side stays empty.
  const isOrder = !isMerchandising(quest?.type);
  return {
    headerStyle: { backgroundColor: isOrder ? color.informative.x700 : color.brand.primary },
    headerTitle: () => <NavTitle text={strings.product_found} />,
    headerRight:
      isOrder && quest && product
        ? () => (
            <IconButton
              icon={icons.flag}
              size={22}
              label={strings.report_problem}
              onPress={() => navigation.navigate('ModalReportProblem', { quest, product })}
              style={linkStyles.container}
            />
          )
        : undefined,
  };
};

/**
 * Supplying `header` bypasses `StackHeader` altogether, so the close icon has to bring its own way
 * back.
 */
export const documentOptions: OptionsOf = ({ navigation }) => ({
  header: () => (
    // The document's legal name, the same in every language.
    <NavHeader
      title="Carta porte"
      closeIcon
      closeIconAction={navigation.goBack}
      rightButtons="none"
    />
  ),
});

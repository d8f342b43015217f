import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { PageView } from '@/components/container/PageView';
import { ExternalWebView } from '@/components/ExternalWebView';
import { BackButton } from '@/components/header/BackButton';
import { headerHeight } from '@/components/header/headerStyles';
import { NavHeader } from '@/components/header/NavHeader';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { type WebRouteName } from '@/model/routeParams/app';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { homeRoute } from '@/services/navigation/signupRoutes';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';

const BACK_DELAY_MS = 500;

/** The navigator's header floats over the other routes. */
const routesWithoutHeader: string[] = ['EdumeTrainingScreen', 'EdumeScreen', 'ModalWebScreen'];

/** Shows an external web page. */
export function WebScreen({ navigation, route }: ScreenProps<WebRouteName>) {
  const { userTypeId } = useSession();
  const { url = '', title, onGoBack, showUpdatedPrivacyPolicy } = route.params ?? {};

  const backTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(backTimer.current), []);
  // A second press, or a hardware back during the delay, must not pop the previous screen too.
  const onPressBack = () => {
    backTimer.current ??= setTimeout(navigation.goBack, BACK_DELAY_MS);
  };

  // The hardware back button and the iOS swipe close the page without the arrow.
  const { onClose } = useStable({ onClose: () => onGoBack?.() });
  useEffect(() => navigation.addListener('beforeRemove', onClose), [navigation, onClose]);

  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          if (!showUpdatedPrivacyPolicy) return false;
          showUpdatedPrivacyPolicy();
          navigation.navigate(homeRoute({ userTypeId }));
          return true;
        }),
      [navigation, showUpdatedPrivacyPolicy, userTypeId],
    ),
  );

  const hasOwnHeader = routesWithoutHeader.includes(route.name);
  return (
    <PageView style={[styles.screen, !hasOwnHeader && styles.belowHeader]}>
      {hasOwnHeader ? (
        <NavHeader
          title={title ?? strings.myCourses}
          leftButton={<BackButton goBack={onPressBack} />}
          rightButtons="none"
          backgroundColors={color.neutral.x700}
        />
      ) : null}
      <ExternalWebView url={url} title={title} />
    </PageView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  belowHeader: { paddingTop: headerHeight },
});

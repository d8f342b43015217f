/*
 * Shows a task's web form inside the app, with a native header around it for leaving, taking
 * photos and, for some brands, phoning the customer. The route parameters supply the task; its
 * `formInfo` becomes a prefilled address and a script that locks the prefilled fields. Two local
 * flags decide whether the camera or the voice view is mounted along with the form. Leaving goes
 * through the header's back button, which runs the confirmation of `useConfirmExit`, since the
 * hardware button and the swipe gesture are both blocked.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageView } from '@/components/container/PageView';
import { ExternalWebView } from '@/components/ExternalWebView';
import { BackButton } from '@/components/header/BackButton';
import { CameraButton, PhoneButton } from '@/components/header/NavHeaderButtons';
import { NavTitle } from '@/components/header/NavTitle';
import { QoText } from '@/components/QoText';
import { onDemand } from '@/lib/onDemand';
import { strings } from '@/locales';
import { QUEST_TYPES } from '@/model/Quest';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { backendOrigin } from '@/platform/network/origin';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { color } from '@/theme/color';
import { deleteImages } from '@/utils';
import { formUrl, lockFieldsScript } from './formPage';
import { useBusyWhileOpen } from './useBusyWhileOpen';
import { useConfirmExit } from './useConfirmExit';

const Camera = onDemand(() => import('@/screens/forms/shared/camera/Camera').then((m) => m.Camera));

const VoiceIntegration = onDemand(() =>
  import('@/screens/chat/shared/VoiceIntegration').then((m) => m.VoiceIntegration),
);

/** The `quorviId` of each brand whose workers phone the customer. */
const VOICE_BRANDS = [5105];

/**
 * `Number` lets an id arrive as text, so "5105" matches as well as 5105. A missing id becomes NaN,
 * which is not in the list, so no phone button appears.
 */
const needsVoiceIntegration = (quorviId: unknown) => VOICE_BRANDS.includes(Number(quorviId));

/** Shows a task's external web form. The app does not handle its submission. */
export function TaskScreen({ navigation, route }: ScreenProps<'TaskScreen' | 'QuestScreen'>) {
  const session = useSession();
  const { phone } = session;
  // Without parameters everything here is undefined, and the screen ends at the error text further
  // down instead of throwing.
  const { task, retailerName, onGoBack } = route.params ?? {};
  const [showCamera, setShowCamera] = useState(false);
  const [showVoice, setShowVoice] = useState(false);
  useBusyWhileOpen(task, route.name);
  const hasPhone = needsVoiceIntegration(task?.brand?.quorviId);
  // Runs only after the worker has confirmed and the user data has been refreshed. `onGoBack`
  // comes first, so the caller's callback has been started before this screen is closed.
  const exitScreen = useConfirmExit(() => {
    onGoBack?.();
    navigation.goBack();
  });

  // Block the hardware back button: an accidental press would lose the answers.
  useFocusEffect(useCallback(() => onBackPress(() => true), []));

  const isMysteryShopper = task?.type === QUEST_TYPES.MYSTERY_SHOPPER;
  // A layout effect sets the header before the screen is painted, so the default one does not
  // flash up. Whatever the header shows or calls has to be in the dependency list, or its buttons
  // would keep old values.
  useLayoutEffect(() => {
    const backgroundColor = isMysteryShopper ? color.informative.x700 : color.brand.primary;
    navigation.setOptions({
      headerStyle: { backgroundColor },
      headerLeft: () => <BackButton isModal size={35} goBack={exitScreen} />,
      headerTitle: () => <NavTitle text={retailerName} />,
      headerRight: () => (
        <View style={styles.buttons}>
          {hasPhone ? <PhoneButton onPress={() => setShowVoice(true)} /> : null}
          <CameraButton onPress={() => setShowCamera(true)} />
        </View>
      ),
      gestureEnabled: false,
    });
  }, [navigation, isMysteryShopper, hasPhone, retailerName, exitScreen]);

  const closeCameraHandler = (photo?: string) => {
    setShowCamera(false);
    // The web form picks photos from the photo library, so this copy is not needed.
    if (photo) deleteImages([photo]);
  };

  const form = task?.formInfo;
  // Undefined without a task or form, null when the address is not http(s). Both are falsy and
  // lead to the error text, so below that check `task` and `form` are known to exist.
  const url = task && form && formUrl(form, { questId: task.id, phone }, backendOrigin);
  if (!url) {
    return (
      <View style={styles.middle}>
        <QoText style={styles.text}>{strings.networkError}</QoText>
      </View>
    );
  }
  return (
    <PageView style={styles.screen}>
      <ExternalWebView url={url} title={retailerName} script={lockFieldsScript(form)} />
      {showVoice ? (
        <VoiceIntegration task={task} userData={session} toggleModal={() => setShowVoice(false)} />
      ) : null}
      {showCamera ? (
        <Camera task={task.id} needsLibraryCopy closeCameraHandler={closeCameraHandler} />
      ) : null}
    </PageView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center', padding: 32 },
});

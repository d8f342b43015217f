import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ExternalWebView } from '@/components/ExternalWebView';
import { BackButton } from '@/components/header/BackButton';
import { CameraButton } from '@/components/header/NavHeaderButtons';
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
import { formAddress, lockingScript } from './formPage';
import { useExit } from './useExit';

const Camera = onDemand(() => import('@/screens/forms/shared/camera/Camera').then((m) => m.Camera));

/** A task whose form is a page outside: the app shows it and takes no part in it. */
export function TaskScreen({ navigation, route }: ScreenProps<'TaskScreen' | 'QuestScreen'>) {
  const { phone } = useSession();
  const { task, retailerName, onGoBack } = route.params ?? {};
  const [showCamera, setShowCamera] = useState(false);
  const exitScreen = useExit(() => {
    onGoBack?.();
    navigation.goBack();
  });

  // Going back by accident would lose the answers.
  useEffect(() => onBackPress(() => true), []);

  const isVisit = task?.type === QUEST_TYPES.MYSTERY_SHOPPER;
  useLayoutEffect(() => {
    const backgroundColor = isVisit ? color.informative.x700 : color.brand.primary;
    navigation.setOptions({
      headerStyle: { backgroundColor },
      headerLeft: () => <BackButton isModal size={35} goBack={exitScreen} />,
      headerTitle: () => <NavTitle text={retailerName} />,
      headerRight: () => <CameraButton onPress={() => setShowCamera(true)} />,
      gestureEnabled: false,
    });
  }, [navigation, isVisit, retailerName, exitScreen]);

  const closeCameraHandler = (photo?: string) => {
    setShowCamera(false);
    // The page takes its pictures out of the photo library.
    if (photo) deleteImages([photo]);
  };

  const form = task?.formInfo;
  const address = task && form && formAddress(form, { questId: task.id, phone }, backendOrigin);
  if (!address) {
    return (
      <View style={styles.middle}>
        <QoText style={styles.text}>{strings.networkError}</QoText>
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <ExternalWebView url={address} title={retailerName} script={lockingScript(form)} />
      {showCamera ? <Camera task={task.id} closeCameraHandler={closeCameraHandler} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center', padding: 32 },
});

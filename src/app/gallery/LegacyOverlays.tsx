/*
 * Shows legacy overlays, pages and video players. Those that need the whole screen are opened
 * through FullScreenSample, whose close function arrives here as leave and is wired to the
 * overlay's own ways out. The helpers further down cover the cases where that is not enough: a
 * sheet that stays mounted, a popup opened through a ref and a spinner that has to end by itself.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { Container } from '@/components/container/Container';
import { FormPage } from '@/components/date/FormPage';
import { Loading } from '@/components/Loading';
import { LocationPermissions } from '@/components/location/LocationPermissions';
import { LocationRequest } from '@/components/location/LocationRequest';
import { ModalBottom } from '@/components/modals/ModalBottom';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { ModalCancelReservation } from '@/components/modals/ModalCancelReservation';
import { ModalConfirmExit } from '@/components/modals/ModalConfirmExit';
import { Popup } from '@/components/modals/Popup';
import { type PopupHandle } from '@/components/modals/Popup';
import { ThreeButtons } from '@/components/modals/ThreeButtons';
import { Text } from '@/components/Text';
import { VideoPlayer } from '@/components/video/VideoPlayer';
import { YouTubePlayer } from '@/components/video/YouTubePlayer';
import { strings } from '@/locales';
import { ModalCancelTask } from '@/screens/delivery/shared/ModalCancelTask';
import { k } from '@/services/config';
import { image, tokens } from '@/theme';
import { FullScreenSample } from './FullScreenSample';
import { Sample } from './Sample';
import { SampleSession } from './sampleSession';

/**
 * Passed as the session's error in the Container sample. The code 409 appears both as a number and
 * inside the text, so change the two together.
 */
const conflictError = {
  statusCode: 409,
  statusText: 'Response: Conflict (409)',
  traceId: '4f1d2c',
};

/**
 * Confirming and cancelling both lead to leave in the exit and reservation dialogs, so either
 * choice simply returns to the gallery.
 */
export function LegacyOverlays() {
  // The second player appends "-none" to this address and so asks for "sample.mp4-none", which
  // gives a case for a missing video beside the working form of the address.
  const video = `${k.api.VIDEO_PAGES}/files/sample.mp4`;
  // The Container samples put a SampleSession inside the full-screen content, so their error or
  // open menu is mounted and removed together with the sample and does not reach the rest of the
  // gallery.
  return (
    <>
      <FullScreenSample name="Loading, full screen">
        {(leave) => (
          <>
            <Loading text="Cargando" backgroundColor="#FFFFFFE0" />
            <RunAfterDelay run={leave} />
          </>
        )}
      </FullScreenSample>
      <FullScreenSample name="Container with an error">
        {(leave) => (
          <SampleSession with={{ error: conflictError }}>
            <Container backgroundImage={image.bg.Welcome}>
              <QoButton label={strings.close} onPress={leave} />
            </Container>
          </SampleSession>
        )}
      </FullScreenSample>
      <FullScreenSample name="Container with the about menu">
        {(leave) => (
          <SampleSession with={{ isNavMenuVisible: true }}>
            <Container>
              <QoButton label={strings.close} onPress={leave} />
            </Container>
          </SampleSession>
        )}
      </FullScreenSample>
      <FullScreenSample name="ModalCancelTask">
        {(leave) => (
          <ModalCancelTask
            quest={{ id: 'sample', type: 'SHOPPER', status: 'OPEN' }}
            onDismiss={leave}
          />
        )}
      </FullScreenSample>
      <FullScreenSample name="LocationPermissions">
        {(leave) => <LocationPermissions askForPermissionsHandler={leave} />}
      </FullScreenSample>
      <FullScreenSample name="LocationRequest">
        {(leave) => (
          <LocationRequest isFullScreen askForPermissionsHandler={leave} dismissAction={leave} />
        )}
      </FullScreenSample>
      <FullScreenSample name="ModalBottom">
        {(leave) => (
          <ModalBottom onClose={leave}>
            <SheetText />
          </ModalBottom>
        )}
      </FullScreenSample>
      <KeptSheet />
      <FullScreenSample name="Popup">{(leave) => <OpenPopup onClose={leave} />}</FullScreenSample>
      <FullScreenSample name="ModalConfirmExit">
        {(leave) => <ModalConfirmExit onCancel={leave} onConfirmExit={leave} />}
      </FullScreenSample>
      <FullScreenSample name="ModalCancelReservation">
        {(leave) => (
          <ModalCancelReservation
            titleText={strings.areYouSure}
            contentText={strings.youMayLostThisReserve}
            onCancel={leave}
            onConfirm={leave}
          />
        )}
      </FullScreenSample>
      <Sample name="ThreeButtons">
        <ThreeButtons
          showThirdButton
          firstText="Primero"
          secondText="Segundo"
          thirdText="Tercero"
        />
      </Sample>
      <FullScreenSample name="FormPage">
        {(leave) => (
          <FormPage
            question={{ caption: 'Cuéntanos de ti' }}
            page={<SheetText />}
            onBackButtonPress={leave}
            onNextButtonPress={leave}
          />
        )}
      </FullScreenSample>
      <Sample name="YouTubePlayer: thumbnail and player">
        <View style={styles.video}>
          <YouTubePlayer videoId="a1" displayThumbnail />
        </View>
        <View style={styles.video}>
          <YouTubePlayer videoId="a1" />
        </View>
      </Sample>
      <FullScreenSample name="VideoPlayer">
        {(leave) => (
          <>
            <View style={styles.video}>
              <VideoPlayer video={video} title="Tu tienda" subtitle="Así se trabaja" />
            </View>
            <View style={styles.video}>
              <VideoPlayer video={`${video}-none`} title="Missing" />
            </View>
            <QoButton label={strings.close} onPress={leave} />
          </>
        )}
      </FullScreenSample>
    </>
  );
}

/**
 * Common filler for both bottom sheets, the popup and the form page. It may stand below its users
 * because they refer to it while rendering, after the module has loaded.
 */
const SheetText = () => (
  <View style={styles.sheet}>
    <Text size="large" fontFamily="bold">
      Terminaste
    </Text>
    <Text size="medium">Ya puedes elegir tu tienda.</Text>
  </View>
);

/**
 * Does not use FullScreenSample, because ModalBottomV2 is controlled by its show prop. The
 * component stays mounted when hidden and can see the change from true to false, whereas
 * FullScreenSample would remove it at once.
 */
function KeptSheet() {
  // The sheet cannot hide itself: onClose has to set this back to false, or show would stay true.
  const [isShown, setShown] = useState(false);
  return (
    <Sample name="ModalBottomV2">
      <QoButton
        size="small"
        type="secondary"
        label="ModalBottomV2"
        onPress={() => setShown(true)}
      />
      <ModalBottomV2 show={isShown} onClose={() => setShown(false)}>
        <SheetText />
      </ModalBottomV2>
    </Sample>
  );
}

/**
 * Opening takes two steps: the gallery button mounts this content, and the button inside it calls
 * open on the popup. When the popup reports its closing through onClose, the full-screen sample is
 * left too.
 */
function OpenPopup({ onClose }: { onClose: () => void }) {
  // Null until the Popup has mounted, hence the optional calls, which do nothing in that case.
  // Popup is steered through this handle and has no prop here for being open.
  const popup = useRef<PopupHandle>(null);
  return (
    <>
      <QoButton label="open()" onPress={() => popup.current?.open()} />
      <Popup ref={popup} height={240} onClose={onClose}>
        <SheetText />
        <QoButton label={strings.understood} onPress={() => popup.current?.close()} />
      </Popup>
    </>
  );
}

/** A full-screen spinner blocks all touches, so the sample dismisses itself. */
function RunAfterDelay({ run }: { run: () => void }) {
  // Holds the function from the first render, as nothing updates the ref later. That is enough for
  // this use, since each close that FullScreenSample creates does the same thing: it sets its open
  // state to false.
  const latest = useRef(run);
  // The empty dependency list starts one countdown per mount. With run as a dependency, a new
  // function at each render would restart the three seconds.
  useEffect(() => {
    const timer = setTimeout(() => latest.current(), 3000);
    // Needed when the sample is left early. Without it, closing after 2 seconds and reopening half
    // a second later would let the old timer close the new sample after another half second.
    return () => clearTimeout(timer);
  }, []);
  return null;
}

/**
 * The video box has a fixed height, which gives the players a bounded area to draw in, including
 * while nothing has loaded yet.
 */
const styles = StyleSheet.create({
  video: { height: 210, marginBottom: tokens.qo.space.x2 },
  sheet: { padding: tokens.qo.space.x6, gap: tokens.qo.space.x2 },
});

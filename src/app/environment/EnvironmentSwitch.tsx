/*
 * Offers a bottom sheet of environment choices and, for a manual choice, a dialog with a name
 * field. Session flags decide which of the two is visible, and each choice ends in `setYafBase` or
 * opens another view. The dialog is a sibling of the sheet, so it can stay open once the sheet has
 * closed.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Button } from '@/components/Button';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { AppModal } from '@/platform/dialogs/appModal';
import { settings } from '@/platform/settings';
import { openFromPage } from '@/services/navigation/navigation';
import { useSession } from '@/services/session';
import { color, translucent } from '@/theme/color';
import { face, font } from '@/theme/font';
import { image } from '@/theme/images';
import { isEnvironmentName, storedEnvironment } from './environmentFunctions';

/** Lets the sheet close before the next modal opens. */
const SHEET_CLOSE_MS = 800;

/** Developer sheet for choosing which backend the app talks to. */
export function EnvironmentSwitch() {
  const session = useSession();
  const { showingYafOptions, hideYafOptions, showYafDialog, setYafBase } = session;
  // Builds one row of the sheet. A tap hides the sheet first and then runs the action, if there is
  // one; cancel passes none and so only closes. The text doubles as the React key, so each row
  // needs its own label.
  const option = (text: string, action?: () => void) => (
    <Pressable
      key={text}
      role="button"
      style={styles.option}
      onPress={() => {
        hideYafOptions();
        action?.();
      }}
    >
      <QoText color={color.brand.primary}>{text}</QoText>
    </Pressable>
  );
  // Wraps an action in a press handler that waits. For the manual choice, a tap hides the sheet at
  // once and `showYafDialog` runs 800 ms later. The alert and the two resets skip this wrapper
  // because they open no modal of this component.
  const afterSheetCloses = (action: () => void) => () => void setTimeout(action, SHEET_CLOSE_MS);

  // The current environment reads 'prod' when `storedEnvironment()` returns nothing usable. Both
  // flags are read separately, so the sheet's closing doesn't affect the name dialog.
  return (
    <>
      <ModalBottomV2 show={showingYafOptions} onClose={hideYafOptions}>
        <Image source={image.icon.ParallelOrders} resizeMode="contain" style={styles.picture} />
        <QoText type="heading4" color={color.neutral.x700} style={styles.centred}>
          {strings.welcomeToYAF}
        </QoText>
        <QoText style={styles.centred}>{strings.whatDoYouWantToDo}</QoText>
        {option(strings.seeMyCurrentYaf, () =>
          showAlert(strings.yourCurrentYafIs, storedEnvironment() || 'prod'),
        )}
        {option(strings.resetEnvToProd, () => void setYafBase(''))}
        {option(strings.resetEnvToStag, () => void setYafBase('STAGING'))}
        {option(strings.changeYafManually, afterSheetCloses(showYafDialog))}
        {option(
          strings.scanQrCode,
          afterSheetCloses(() => openFromPage('ModalQrScan')),
        )}
        <View style={styles.divider} />
        {option(strings.cancel)}
      </ModalBottomV2>
      {session.showingYafDialog ? <NameDialog /> : null}
    </>
  );
}

/**
 * The worker types only the middle of the host name: the field draws `api-` before it and the test
 * domain after it. Cancel and the back action both hide the dialog without applying the name.
 */
function NameDialog() {
  const { currentYafValue, hideYafDialog, setYafBase } = useSession();
  // The session value is only the starting text. The dialog unmounts when hidden, so each opening
  // starts again from the current value and discards an abandoned edit.
  const [name, setName] = useState(currentYafValue);
  // Worked out on each render, so the red border and the disabled OK button follow every
  // keystroke. OK is the only way to apply the name, so an invalid one doesn't reach `setYafBase`.
  const isValid = isEnvironmentName(name);
  return (
    <AppModal onBack={hideYafDialog}>
      <View style={styles.backdrop}>
        <View style={styles.dialog}>
          <QoText type="heading5" color={color.neutral.x700}>
            {strings.welcomeToYAF}
          </QoText>
          <QoText>{strings.pleaseTypeTheYafBase}</QoText>
          <View style={[styles.field, !isValid && styles.wrong]}>
            <QoText>api-</QoText>
            <TextInput
              value={name}
              onChangeText={setName}
              aria-label={strings.pleaseTypeTheYafBase}
              autoCapitalize="none"
              autoCorrect={false}
              autoFocus
              style={styles.input}
            />
            <QoText>{settings.testDomain}</QoText>
          </View>
          <View style={styles.buttons}>
            <Button text={strings.cancel} onPress={hideYafDialog} containerStyle={styles.button} />
            <Button
              text={strings.ok}
              disabled={!isValid}
              onPress={() => void setYafBase(name)}
              containerStyle={styles.button}
            />
          </View>
        </View>
      </View>
    </AppModal>
  );
}

/**
 * `wrong` has to follow `field` in the style array, because the later border colour wins. In
 * `input`, `minWidth: 0` lets the text box shrink so that the prefix and the domain still fit in
 * the row.
 */
const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 56, height: 56 },
  centred: { textAlign: 'center', marginVertical: 4 },
  option: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  divider: { height: 1, marginVertical: 4, backgroundColor: color.neutral.x300 },
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: 24,
    backgroundColor: translucent(color.neutral.x700, '80'),
  },
  dialog: { gap: 8, padding: 16, borderRadius: 10, backgroundColor: color.neutral.x100 },
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: color.neutral.x400,
  },
  wrong: { borderColor: color.negative.x700 },
  input: { ...face(font.body1), flex: 1, minWidth: 0, height: '100%', color: color.neutral.x700 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, width: 'auto' },
});

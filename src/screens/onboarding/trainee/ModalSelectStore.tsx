/*
 * Shows the stores from the route params as a radio list and hands the picked entry to the
 * onSelectOption callback from the same params. The choice lives only in this screen until Confirm
 * is pressed; Cancel and the back button close the screen without calling anybody. The callers own
 * the list and decide what a selection means.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { QoButton } from '@/app-components/QoButton';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { RadioList } from '@/components/inputs/RadioList';
import { Text } from '@/components/Text';
import { strings } from '@/locales';
import { storeTitle } from '@/services/format/formatters';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { SAFE_AREA_PADDING } from '@/theme/screenMetrics';
import { testids } from '@/theme/testids';

const ids = testids.modalSelectStore;

/** The main app's store chooser, for a trainee's first store and for booking shifts. */
export function ModalSelectStore({ navigation, route }: ScreenProps<'ModalSelectStore'>) {
  // Each entry wraps its store, so captions are built from value.store while the whole entry is
  // the value.
  const { stores } = route.params;
  // Undefined until a radio is pressed, which keeps Confirm disabled. It later holds the list
  // entry itself, not an id, so the caller gets back the very object it passed in.
  const [chosen, setChosen] = useState<(typeof stores)[number]>();
  // Once only: a double press would also close the screen below.
  const close = () => navigation.isFocused() && navigation.goBack();

  // The focus check is repeated here because close only skips its own goBack on a second press;
  // without it the callback would still run twice. Closing comes before the callback, so whatever
  // the callback does, such as navigating, starts with this screen already told to go.
  const onPressConfirm = () => {
    if (!chosen || !navigation.isFocused()) return;
    close();
    route.params.onSelectOption(chosen);
  };

  return (
    <View style={styles.screen}>
      <NavHeader
        title={strings.storeSelection}
        leftButton={<BackButton isModal goBack={close} />}
        rightButtons="none"
        backgroundColors={color.brand.primary}
      />
      <Text size="medium" fontFamily="bold" textStyle={styles.prompt}>
        {strings.chosseTheStoreToWork}
      </Text>
      <ScrollView contentContainerStyle={styles.list}>
        <RadioList
          isDark
          items={stores.map((value) => ({ caption: storeTitle(value.store), value }))}
          selectedItem={chosen}
          getChoice={setChosen}
          itemContainerStyle={styles.option}
          testID={ids.storeList}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <QoButton
          label={strings.confirm}
          disabled={!chosen}
          onPress={onPressConfirm}
          containerStyle={styles.button}
          testID={ids.confirm}
        />
        <QoButton
          type="text"
          label={strings.cancel}
          onPress={close}
          containerStyle={styles.button}
          testID={ids.cancel}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  prompt: { marginHorizontal: 16, marginTop: 24 },
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  option: { paddingVertical: 10 },
  buttons: { gap: 12, padding: 16, paddingBottom: SAFE_AREA_PADDING.paddingBottom },
  button: { alignSelf: 'stretch' },
});

/*
 * Shows the order numbers of a quest and a list of reasons, of which one can be chosen. The texts,
 * the options and both callbacks arrive as route params, while the choice lives in local state
 * until the button confirms it. Confirming closes the page first and reports the reason a second
 * later.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { OrderIdList } from '@/app-components/orders/OrderIdList';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { Button } from '@/components/Button';
import { BackButton } from '@/components/header/BackButton';
import { NavHeader } from '@/components/header/NavHeader';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { image } from '@/theme/images';
import { testids } from '@/theme/testids';
import { SAFE_AREA_PADDING } from '@/utils';
import { expandOrderIdListConfig } from './shared/orderIdLists';

const ids = testids.orderHandler;

const CALLBACK_DELAY_MS = 1000;

/** Asks the worker to pick a reason. Going back does not call `onChooseOption`. */
export function ModalChooseOption({ navigation, route }: ScreenProps<'ModalChooseOption'>) {
  // Holds the option's text, not its index. The text is also the React key, so the options must
  // differ from each other: two equal ones would both be ticked.
  const [chosen, setChosen] = useState<string>();
  const { params } = route;
  // Must stay below `useState`, since hooks have to run on every render.
  if (!params) return null;
  const { title, message, buttonText, quest, options, onClosing, onChooseOption, testID } = params;
  // Several orders share one comma-separated string: 'A1,,B2' gives 'A1' and 'B2', as empty pieces
  // are dropped. A missing value gives an empty list.
  const orderIds = (quest.pickingAndDelivery?.externalOrderId ?? '').split(',').filter(Boolean);

  const onPressButton = () => {
    // Without a choice the page stays open and neither callback runs.
    if (chosen === undefined) {
      const ok = [{ text: strings.ok }];
      return showAlert(strings.missingDataTitle, strings.please_choose_one_option, ok);
    }
    // `onClosing` runs while the page is still there, before `goBack`; `onChooseOption` comes
    // last.
    onClosing?.();
    navigation.goBack();
    // Not cleared on unmount, because going back unmounts this page and the reason must still
    // reach the caller.
    setTimeout(() => onChooseOption(chosen), CALLBACK_DELAY_MS);
  };

  // Each `replace` removes only the first match, enough for a title such as '¡Orden perdida!',
  // which becomes 'Orden perdida'. The options get test ids by position, ending in -0, -1 and so
  // on.
  return (
    <View style={styles.screen}>
      <NavHeader
        title={title.replace('!', '').replace('¡', '')}
        leftButton={<BackButton isModal goBack={navigation.goBack} />}
        rightButtons="none"
      />
      <ScrollView contentContainerStyle={styles.content}>
        <QoText type="subtitle1" testID={ids.titleOrderLost}>
          {`${strings.order_id}:`}
        </QoText>
        <OrderIdListProvider config={expandOrderIdListConfig}>
          <OrderIdList tasks={orderIds.map((orderId) => ({ orderId }))} />
        </OrderIdListProvider>
        <QoText color={color.neutral.x700} style={styles.message}>
          {message}
        </QoText>
        {options.map((option, index) => (
          <Pressable
            key={option}
            role="radio"
            aria-checked={option === chosen}
            onPress={() => setChosen(option)}
            style={styles.option}
            testID={`${testID ?? ''}-${index}`}
          >
            <QoText style={styles.text}>{option}</QoText>
            {option === chosen ? (
              <Image source={image.icon.CheckBlue} resizeMode="contain" style={styles.tick} />
            ) : null}
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          text={buttonText}
          backgroundColor={color.brand.primary}
          onPress={onPressButton}
          testID={ids.modalOptionbutton}
        />
      </View>
    </View>
  );
}

/**
 * `minHeight` lets a long reason grow its row, and `flex: 1` on the text pushes the tick to the
 * right edge.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.neutral.x100 },
  content: { padding: dims.horizontalSpace },
  message: { marginVertical: 16 },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: color.neutral.x300,
  },
  text: { flex: 1 },
  tick: { width: 24, height: 24 },
  footer: {
    paddingHorizontal: dims.horizontalSpace,
    paddingBottom: SAFE_AREA_PADDING.paddingBottom - 16,
  },
});

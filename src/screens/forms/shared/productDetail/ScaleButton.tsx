/*
 * Fetches a reading from the store's scale on a press and hands the weight to the parent. A press
 * calls onPress at once and then sends the request, all under runExclusive, whose isBusy drives
 * the button's loading state. A usable weight goes out through onWeight, rounded to two decimals,
 * and a failure becomes a blocking alert.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useExclusive } from '@/lib/useExclusive';
import { useIsMounted } from '@/lib/useIsMounted';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { getScaleWeight } from '@/services/api/restApi';
import { showBlockingAlert } from '@/services/device/alerts';
import { roundTo } from '@/services/picking/pickingReports';
import { tokens } from '@/theme/tokens';

type Props = { quest: Quest; onPress: () => void; onWeight: (kg: number) => void };

export function ScaleButton({ quest: { store, brand }, onPress, onWeight }: Props) {
  const { isBusy, runExclusive } = useExclusive();
  const isMounted = useIsMounted();

  async function weigh() {
    onPress();
    const { data, error } = await getScaleWeight({
      storeNumber: store?.storeNumber,
      storeQuorviId: store?.quorviId,
      brandId: brand?.id,
      brandQuorviId: brand?.quorviId,
    });
    // The request can outlast the screen, so a late answer is dropped here, alerts included.
    if (!isMounted.current) return;
    // A missing, zero or non-numeric reading is falsy after Number, so onWeight is not called for
    // it.
    if (error) showBlockingAlert(strings.errorTitle, strings.errorMessage);
    else if (data?.error) showBlockingAlert(strings.errorOops, data.error);
    else if (Number(data?.kg)) onWeight(roundTo(Number(data?.kg), 2));
  }

  return (
    <View style={styles.block}>
      <Button
        text={strings.get_weight_from_scale}
        isLoading={isBusy}
        onPress={() => void runExclusive(weigh)}
        containerStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: tokens.qo.space.x4 },
  button: { marginTop: 0 },
});

import { StyleSheet, View } from 'react-native';
import { CheckinButton } from '@/app-components/CheckinButton';
import { BackButton } from '@/components/header/BackButton';
import { headerStyles } from '@/components/header/headerStyles';
import { RefreshButton } from '@/components/header/NavHeaderButtons';
import { NavTitle } from '@/components/header/NavTitle';
import { strings } from '@/locales';
import { color } from '@/theme/color';

type Props = {
  retailerName: string;
  userCheckedIn: boolean;
  /** The store requires a check-in, so the switch replaces the refresh button. */
  hasCheckin: boolean;
  /** Omitted when the worker must check out or finish training first. */
  onBack?: () => void;
  onRefresh: () => void;
  onToggleCheckin: () => void;
};

export function StoreListHeader(props: Props) {
  const { retailerName, userCheckedIn, hasCheckin, onBack } = props;
  return (
    <View style={[headerStyles.container, headerStyles.withShadow, styles.header]}>
      <View style={styles.content}>
        <View style={hasCheckin ? null : styles.side}>
          {onBack ? <BackButton goBack={onBack} /> : null}
        </View>
        <NavTitle
          text={retailerName}
          textAccesory={userCheckedIn && strings.you_are_at}
          containerStyle={hasCheckin && styles.besideSwitch}
        />
        <View style={hasCheckin ? null : [styles.side, styles.right]}>
          {hasCheckin ? (
            <CheckinButton isEnable={userCheckedIn} onValueChange={props.onToggleCheckin} />
          ) : (
            <RefreshButton onPress={props.onRefresh} />
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { shadowColor: color.neutral.x400 },
  content: { height: 45, flexDirection: 'row', alignItems: 'center' },
  // Equal widths keep the title centred.
  side: { flex: 1, minWidth: 56, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  // The labelled switch is too wide to centre the title.
  besideSwitch: { flex: 1, alignItems: 'flex-start', marginHorizontal: 16 },
});

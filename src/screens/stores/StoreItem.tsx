import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type StoreListing } from '@/model/Quest';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { icons } from '@/theme/icons';
import { testids } from '@/theme/testids';
import { getFormattedDistance, getStoreType } from '@/utils';
import { taskTypeColor, formatReward } from './listingDisplay';

const ids = testids.taskScreen;

type Props = {
  store: StoreListing;
  onPress: (store: StoreListing) => void;
  isUserBlocked?: boolean;
  currencySymbol: string;
};

export const StoreItem = memo(function StoreItem(props: Props) {
  const { store: listing, onPress, isUserBlocked, currencySymbol } = props;
  const { store } = listing;
  return (
    <TouchableOpacity
      role="button"
      activeOpacity={0.6}
      onPress={() => onPress(listing)}
      testID={ids.listTask}
      style={styles.row}
    >
      <View style={styles.about}>
        {isUserBlocked ? (
          <Blocked />
        ) : (
          <QoText type="overline" color={taskTypeColor(listing.type)} testID={ids.listTaskType}>
            {getStoreType(listing.type).toUpperCase()}
          </QoText>
        )}
        <QoText type="heading5" color={color.neutral.x700} numberOfLines={1} testID={ids.listBrand}>
          {store.retailer?.name}
        </QoText>
        <QoText type="body2" numberOfLines={1} testID={ids.listAddress}>
          {store.neighborhood}
        </QoText>
      </View>
      <View style={styles.figures}>
        <QoText type="heading5" color={color.neutral.x700} testID={ids.listReward}>
          {formatReward(listing, currencySymbol)}
        </QoText>
        <QoText type="body3" testID={ids.listDistance}>
          {getFormattedDistance(listing.distance ?? 0)}
        </QoText>
      </View>
      <Icon name={icons.chevronRight} size={32} color={color.neutral.x500} style={styles.more} />
    </TouchableOpacity>
  );
});

const Blocked = () => (
  <View style={styles.blocked} testID={ids.userLocked}>
    <View style={styles.badge}>
      <Icon name={icons.lock} size={10} color={color.neutral.x100} />
    </View>
    <QoText type="overline" color={color.negative.x700}>
      {strings.blocked.toUpperCase()}
    </QoText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingLeft: dims.horizontalSpace,
    backgroundColor: color.neutral.x100,
  },
  about: { flex: 7, gap: 2 },
  figures: { flex: 3, alignItems: 'flex-end', gap: 2 },
  more: { marginHorizontal: 4 },
  blocked: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: {
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.negative.x700,
  },
});

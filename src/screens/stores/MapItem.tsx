import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { QoText } from '@/components/QoText';
import { type StoreListing } from '@/model/Quest';
import { MarkerImage } from '@/platform/map/markerImage';
import { color, shade } from '@/theme/color';
import { icons } from '@/theme/icons';
import { image } from '@/theme/images';
import { taskTypeColor, getLogoUrl, formatReward } from './listingDisplay';

type Props = {
  item: StoreListing;
  currencySymbol: string;
  showLock?: boolean;
  onLoadLogo: () => void;
  testID?: string;
};

/** A store's pin. It is grey when the store has no tasks left to reserve. */
export const MapItem = memo(function MapItem(props: Props) {
  const { item, currencySymbol, showLock } = props;
  const isOpen = !!item.availableReservations;
  const fill = { backgroundColor: isOpen ? taskTypeColor(item.type) : color.neutral.x400 };
  return (
    <View style={styles.pin} testID={props.testID}>
      <View style={[styles.body, fill]} />
      <View style={styles.plate}>
        <MarkerImage
          source={getLogoUrl(item) ?? image.img.StoreDefault}
          onLoad={props.onLoadLogo}
          style={[styles.logo, !isOpen && styles.faded]}
        />
      </View>
      <View style={[styles.reward, fill]}>
        <QoText
          type="overline"
          color={isOpen ? color.neutral.x100 : color.neutral.x700}
          numberOfLines={1}
        >
          {formatReward(item, currencySymbol)}
        </QoText>
      </View>
      {showLock ? (
        <View style={styles.lock}>
          <Icon name={icons.lock} size={12} color={color.neutral.x100} />
        </View>
      ) : null}
    </View>
  );
});

const BODY = 56;
/** Distance from the centre of the rotated square to its bottom corner. */
const TIP = BODY * Math.SQRT1_2;

const styles = StyleSheet.create({
  pin: { width: 72, height: Math.ceil(BODY / 2 + TIP), alignItems: 'center' },
  body: {
    position: 'absolute',
    top: 0,
    width: BODY,
    height: BODY,
    borderRadius: BODY / 2,
    borderBottomLeftRadius: 0,
    borderWidth: 2,
    borderColor: color.neutral.x100,
    transform: [{ rotate: '-45deg' }],
    boxShadow: `-2px 2px 5px ${shade('4D')}`,
  },
  plate: {
    width: 38,
    height: 38,
    marginTop: 6,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: color.neutral.x200,
  },
  logo: { width: 30, height: 30 },
  faded: { opacity: 0.3 },
  reward: {
    marginTop: -6,
    paddingHorizontal: 6,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: color.neutral.x100,
  },
  lock: {
    position: 'absolute',
    top: 18,
    right: 2,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.negative.x700,
  },
});

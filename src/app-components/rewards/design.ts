import { type ImageRequireSource } from 'react-native';
import { type ComponentStringKey } from '@/locales';
import { tokens } from '@/theme/tokens';
import { image } from '../theme/images';

const { color } = tokens.qo;

/** How reliably a worker honours reservations, which sets the reservation limit. */
export const REWARD_STATUS = {
  Gold: 'GOLD',
  Bronze: 'BRONZE',
  Silver: 'SILVER',
  Blocked: 'BLOCKED',
} as const;

/** A level change, announced to the worker once. */
export const LEVEL_STATUS = {
  AtRisk: 'AT_RISK',
  LevelUp: 'LEVEL_UP',
  LevelDown: 'LEVEL_DOWN',
  Blocked: 'BLOCKED',
} as const;

type Text = string | null | undefined;

type Badge = {
  badgeIcon: ImageRequireSource;
  badgeTitle: ComponentStringKey;
  badgeTextColor: string;
};

const badges = new Map<Text, Badge>([
  [
    REWARD_STATUS.Gold,
    {
      badgeIcon: image.img.GoldMedal,
      badgeTitle: 'goldenBadge',
      badgeTextColor: color.brand.primary,
    },
  ],
  [
    REWARD_STATUS.Silver,
    {
      badgeIcon: image.img.SilverMedal,
      badgeTitle: 'silverBadge',
      badgeTextColor: color.neutral.x500,
    },
  ],
  [
    REWARD_STATUS.Bronze,
    {
      badgeIcon: image.img.BronzeMedal,
      badgeTitle: 'bronzeBadge',
      badgeTextColor: color.informative.x700,
    },
  ],
  [
    REWARD_STATUS.Blocked,
    {
      badgeIcon: image.icon.RedWarning,
      badgeTitle: 'bookingsBlocked',
      badgeTextColor: color.negative.x700,
    },
  ],
]);

/** Titles are keys of the kit's strings. An unknown level has no badge. */
export const getBadgeInfo = (level: Text): Partial<Badge> => badges.get(level) ?? {};

type Design = {
  headerColor: string;
  headerTitle: ComponentStringKey;
  statusReason?: ComponentStringKey;
};

const designs = new Map<Text, Design>([
  [LEVEL_STATUS.AtRisk, { headerColor: color.informative.x700, headerTitle: 'secondChance' }],
  [
    LEVEL_STATUS.LevelUp,
    {
      headerColor: color.positive.x700,
      headerTitle: 'levelUp',
      statusReason: 'acomplishBookings',
    },
  ],
  [
    LEVEL_STATUS.LevelDown,
    {
      headerColor: color.warning.x700,
      headerTitle: 'levelDown',
      statusReason: 'notAcomplishBookings',
    },
  ],
  [
    LEVEL_STATUS.Blocked,
    {
      headerColor: color.negative.x700,
      headerTitle: 'sorry',
      statusReason: 'notAcomplishBookings',
    },
  ],
]);

export const getDesignByStatus = (status: Text): Partial<Design> => designs.get(status) ?? {};

/** Levels and their changes share this one value. */
export const checkBlockStatus = (value: Text): boolean => value === REWARD_STATUS.Blocked;

/** The background graph points down when the level drops. */
export function getGraphImage<Placement>(status: Text, falling: Placement, rising: Placement) {
  return status === LEVEL_STATUS.LevelDown || checkBlockStatus(status)
    ? { graphIcon: image.img.GraphDown, graphStyles: falling }
    : { graphIcon: image.img.Graph, graphStyles: rising };
}

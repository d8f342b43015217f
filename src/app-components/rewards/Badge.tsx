/*
 * Looks up the icon and title of a reward level and draws the icon, with the title's text as its
 * accessible label.
 */
import { Image } from 'react-native';
import { rem } from '@/theme/rem';
import { componentTheme } from '../theme';
import { getBadgeInfo } from './design';

type Props = { rewardLevel?: string | null; size: number; testID?: string };

/** A level's medal, `size` rem wide. An unknown level has none. */
export function Badge({ rewardLevel, size, testID }: Props) {
  const { badgeIcon, badgeTitle } = getBadgeInfo(rewardLevel);
  // The title is the key of the label, so an icon without one is not drawn either.
  if (!badgeIcon || !badgeTitle) return null;
  return (
    <Image
      source={badgeIcon}
      aria-label={componentTheme.string[badgeTitle]}
      resizeMode="contain"
      style={{ width: rem(size), height: rem(size) }}
      testID={testID}
    />
  );
}

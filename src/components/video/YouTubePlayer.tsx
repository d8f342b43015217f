import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { CachedImage } from '@/platform/media/cachedImage';
import { WebPage } from '@/platform/media/webPage';
import { color } from '@/theme/color';
import { Loading } from '../Loading';
import { playerUrl, thumbnailUrl } from './youTubeUrls';

export type YouTubePlayerProps = {
  /** Empty while it is not known yet. */
  videoId?: string;
  autoplay?: boolean;
  showInfo?: boolean;
  /** Whether links within the player lead anywhere. */
  clickable?: boolean;
  /** Shows the video's picture in its place. */
  displayThumbnail?: boolean;
};

/** A video of the outside video service, in its own player. */
export function YouTubePlayer(props: YouTubePlayerProps) {
  const { videoId, autoplay, showInfo, clickable = true } = props;
  if (!videoId) return <Loading />;
  if (props.displayThumbnail) {
    return (
      <View style={styles.thumbnail}>
        <CachedImage source={thumbnailUrl(videoId)} fit="cover" style={StyleSheet.absoluteFill} />
        <Icon name="play" size={56} color={color.neutral.x100} />
      </View>
    );
  }
  return <WebPage url={playerUrl(videoId, { autoplay, showInfo })} followsLinks={clickable} />;
}

const styles = StyleSheet.create({
  thumbnail: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

import { StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { CachedImage } from '@/platform/media/cachedImage';
import { WebPage } from '@/platform/media/webPage';
import { color } from '@/theme/color';
import { Loading } from '../Loading';
import { playerUrl, thumbnailUrl } from './youTubeUrls';

type YouTubePlayerProps = {
  /** Empty until it is known. */
  videoId?: string;
  autoplay?: boolean;
  showInfo?: boolean;
  /** Whether links inside the player can be followed. */
  clickable?: boolean;
  /** Shows the thumbnail instead of the player. */
  displayThumbnail?: boolean;
};

/** A video in YouTube's embedded player. */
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
  const url = playerUrl(videoId, { autoplay, showInfo });
  return <WebPage url={url} followsLinks={clickable} identifiesApp />;
}

const styles = StyleSheet.create({
  thumbnail: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});

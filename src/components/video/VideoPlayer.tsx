import { useState } from 'react';
import { type ImageRequireSource, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { CachedImage } from '@/platform/media/cachedImage';
import { Video } from '@/platform/media/video';
import { color, translucent } from '@/theme/color';
import { testids } from '@/theme/testids';
import { Loading } from '../Loading';
import { Text } from '../Text';
import { progressOf } from './playerState';
import { usePlayer } from './usePlayer';

const ids = testids.common.videoPlayer;

type VideoPlayerProps = {
  /** The video's URL. */
  video: string;
  urlPoster?: string;
  /** Fallback for a missing `urlPoster`. */
  localPoster?: ImageRequireSource;
  title?: string;
  subtitle?: string;
  /** Starts playing once loaded. */
  autoPlay?: boolean;
};

/** Fills its container. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { status, wasStarted, dispatch } = usePlayer(props.autoPlay ?? false);
  const [progress, setProgress] = useState(0);
  const [attempt, setAttempt] = useState(0);
  const isPlaying = status === 'playing' || status === 'peeking';
  const hasFailed = status === 'failed';
  const poster = props.urlPoster || props.localPoster;

  const onPressButton = () => {
    if (hasFailed) setAttempt(attempt + 1);
    dispatch(hasFailed ? 'retry' : isPlaying ? 'pause' : 'play');
  };

  return (
    <View style={styles.player}>
      {status === 'loading' ? <Loading /> : null}
      <Video
        key={attempt}
        source={props.video}
        paused={!isPlaying}
        onLoad={() => dispatch('loaded')}
        onError={() => dispatch('failed')}
        onAutoplayBlocked={() => dispatch('pause')}
        onEnd={() => dispatch('ended')}
        onProgress={(position, playable) => setProgress(progressOf(position, playable))}
      />
      {poster && !wasStarted ? (
        <CachedImage source={poster} fit="cover" style={StyleSheet.absoluteFill} />
      ) : null}
      <Pressable
        onPress={() => dispatch('tapped')}
        testID={ids.screen}
        style={[StyleSheet.absoluteFill, styles.centred]}
      >
        {status === 'playing' ? null : (
          <Pressable
            role="button"
            aria-label={hasFailed ? strings.retry : strings.start}
            aria-pressed={isPlaying}
            onPress={onPressButton}
            testID={isPlaying ? ids.pauseButton : ids.playButton}
            style={styles.button}
          >
            <Icon
              name={hasFailed ? 'refresh' : isPlaying ? 'pause' : 'play'}
              size={56}
              color={color.neutral.x100}
            />
          </Pressable>
        )}
        {hasFailed ? (
          <Text size="medium" color="white" textAlign="center" textStyle={styles.failure}>
            {strings.networkError}
          </Text>
        ) : null}
      </Pressable>
      {status === 'playing' ? null : (
        <>
          <View pointerEvents="none" style={styles.titles}>
            <Text size="title" fontFamily="bold" color="white">
              {props.title}
            </Text>
            <Text size="medium" color="white">
              {props.subtitle}
            </Text>
          </View>
          <View pointerEvents="none" style={styles.track}>
            <View style={[styles.played, { width: `${progress * 100}%` }]} />
          </View>
        </>
      )}
    </View>
  );
}

const overlay = translucent(color.neutral.x500, '83');

const styles = StyleSheet.create({
  player: { flex: 1, overflow: 'hidden', backgroundColor: color.neutral.x700 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  button: { padding: 8, borderRadius: 36, backgroundColor: overlay },
  failure: { marginTop: 16, marginHorizontal: 32 },
  titles: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    padding: 16,
    backgroundColor: overlay,
  },
  track: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 8,
    backgroundColor: translucent(color.neutral.x100, '33'),
  },
  played: { height: '100%', backgroundColor: color.brand.primary },
});

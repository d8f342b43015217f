import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { type Video as VideoType } from './video.types';

const PROGRESS_SECONDS = 0.25;

export const Video: VideoType = ({ source, paused, onLoad, onError, onProgress, onEnd }) => {
  const player = useVideoPlayer(source, (created) => {
    created.timeUpdateEventInterval = PROGRESS_SECONDS;
  });

  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') onLoad();
    if (status === 'error') onError();
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) =>
    onProgress(currentTime, bufferedPosition),
  );
  useEventListener(player, 'playToEnd', () => {
    player.pause();
    player.currentTime = 0;
    onEnd();
  });

  return (
    <VideoView
      player={player as ComponentProps<typeof VideoView>['player']}
      nativeControls={false}
      contentFit="cover"
      style={StyleSheet.absoluteFill}
    />
  );
};

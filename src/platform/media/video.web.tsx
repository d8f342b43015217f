import { useEffect, useRef } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type Video as VideoType } from './video.types';

/** The end of the buffered range that contains the current position. */
function bufferedEnd({ buffered, currentTime }: HTMLVideoElement) {
  for (let at = 0; at < buffered.length; at += 1) {
    if (buffered.start(at) <= currentTime && currentTime <= buffered.end(at)) {
      return buffered.end(at);
    }
  }
  return 0;
}

export const Video: VideoType = (props) => {
  const { source, paused, onAutoplayBlocked } = props;
  const element = useRef<HTMLVideoElement>(null);
  const onBlocked = useLatest(onAutoplayBlocked);

  useEffect(() => {
    const video = element.current;
    if (paused) video?.pause();
    else {
      video?.play().catch((error: unknown) => {
        // Browsers block playback with sound until the first user gesture.
        if (error instanceof DOMException && error.name === 'NotAllowedError') onBlocked.current();
      });
    }
  }, [paused, source, onBlocked]);

  return (
    <video
      ref={element}
      src={source}
      playsInline
      preload="auto"
      onLoadedMetadata={props.onLoad}
      onError={props.onError}
      onTimeUpdate={({ currentTarget }) =>
        props.onProgress(currentTarget.currentTime, bufferedEnd(currentTarget))
      }
      onEnded={({ currentTarget }) => {
        currentTarget.currentTime = 0;
        props.onEnd();
      }}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
};

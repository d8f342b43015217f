import { useEffect, useRef } from 'react';
import { useLatest } from '@/lib/useLatest';
import { type Video as VideoType } from './video.types';

/** The end of the loaded stretch that holds the position. */
function playableOf({ buffered, currentTime }: HTMLVideoElement) {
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
  const refused = useLatest(onAutoplayBlocked);

  useEffect(() => {
    const video = element.current;
    if (paused) video?.pause();
    else {
      video?.play().catch((error: unknown) => {
        // Browsers play no sound before the first press on their page.
        if (error instanceof DOMException && error.name === 'NotAllowedError') refused.current();
      });
    }
  }, [paused, source, refused]);

  return (
    <video
      ref={element}
      src={source}
      playsInline
      preload="auto"
      onLoadedMetadata={props.onLoad}
      onError={props.onError}
      onTimeUpdate={({ currentTarget }) =>
        props.onProgress(currentTarget.currentTime, playableOf(currentTarget))
      }
      onEnded={({ currentTarget }) => {
        currentTarget.currentTime = 0;
        props.onEnd();
      }}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
};

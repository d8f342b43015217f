import { type ReactElement } from 'react';

export type VideoProps = {
  /** URL of the video file. */
  source: string;
  paused: boolean;
  onLoad: () => void;
  onError: () => void;
  /** The playback position and the end of the buffered range, in seconds. */
  onProgress: (position: number, playable: number) => void;
  /** Called after the video has been rewound to the start. */
  onEnd: () => void;
  onAutoplayBlocked: () => void;
};

/** Covers its parent, cropping if necessary. Has no controls. */
export type Video = (props: VideoProps) => ReactElement;

import { type ReactElement } from 'react';

export type VideoProps = {
  /** The file's address. */
  source: string;
  paused: boolean;
  onLoad: () => void;
  onError: () => void;
  /** Seconds: where it stands, and up to where it could play without the network. */
  onProgress: (position: number, playable: number) => void;
  /** It then stands at its beginning again. */
  onEnd: () => void;
  /** The system did not let it start. */
  onAutoplayBlocked: () => void;
};

/** Fills the box that it stands in, cutting what is too much. It has no controls. */
export type Video = (props: VideoProps) => ReactElement;

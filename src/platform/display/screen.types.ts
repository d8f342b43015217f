import { type EdgeInsets } from 'react-native-safe-area-context';

/** Screen metrics at app start, in points. */
export type Screen = Readonly<{
  width: number;
  height: number;
  /** What the system's bars and the notch cover. */
  insets: EdgeInsets;
  /** Height of the status bar where it overlaps the app, otherwise 0. */
  statusBarHeight: number;
  /** React Navigation's stack header mode: slide with the screen, or stay and cross-fade. */
  headerMode: 'screen' | 'float';
}>;

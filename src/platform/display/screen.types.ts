/** The screen as it was when the app started, in points. */
export type Screen = Readonly<{
  width: number;
  height: number;
  /** Height of the strip that the system draws over the app; 0 where it keeps that strip itself. */
  statusBarHeight: number;
  /** Headers of a stack slide with their screens, or stay and cross-fade. */
  headerMode: 'screen' | 'float';
}>;

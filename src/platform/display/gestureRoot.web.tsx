import { type PropsWithChildren } from 'react';

/** The web needs no root view, which keeps react-native-gesture-handler out of the main bundle. */
export const GestureRoot = ({ children }: PropsWithChildren) => children;

import { type PropsWithChildren } from 'react';

/** A browser's gestures need no root, and the toolkit behind them is loaded with what uses it. */
export const GestureRoot = ({ children }: PropsWithChildren) => children;

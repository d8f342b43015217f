import { type PropsWithChildren } from 'react';

/** A browser makes the room itself: `public/index.html` asks for it. */
export const KeyboardInset = ({ children }: PropsWithChildren) => children;

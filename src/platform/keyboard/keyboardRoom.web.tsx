import { type PropsWithChildren } from 'react';

/** A browser makes the room itself: `public/index.html` asks for it. */
export const KeyboardRoom = ({ children }: PropsWithChildren) => children;

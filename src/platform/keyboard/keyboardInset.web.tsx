import { type PropsWithChildren } from 'react';

/** The browser resizes the page itself; see `interactive-widget` in `public/index.html`. */
export const KeyboardInset = ({ children }: PropsWithChildren) => children;

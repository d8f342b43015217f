export type ShareContent = { title: string; message: string; url?: string };

export type Share = {
  /** Opens the system's sheet. "copied": there is none, and the text lies on the clipboard. */
  send: (shared: ShareContent) => Promise<'closed' | 'copied'>;
};

export type ShareContent = { title: string; message: string; url?: string };

export type Share = {
  /** Opens the share sheet. Where there is none, copies the text and resolves to "copied". */
  send: (content: ShareContent) => Promise<'closed' | 'copied'>;
};

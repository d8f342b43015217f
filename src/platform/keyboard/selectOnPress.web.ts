import { type MouseEvent } from 'react';

export const selectOnPress = (_text: string): object => ({
  onMouseUp(event: MouseEvent<HTMLInputElement>) {
    // By default, releasing the button over selected text places the caret there.
    event.preventDefault();
    event.currentTarget.select();
  },
});

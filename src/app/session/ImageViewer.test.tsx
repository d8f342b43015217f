/*
 * Renders the viewer on a real session store, with the same `showingGallery` switch an app would
 * need, and checks that closing it clears both the screen and the store.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useSyncExternalStore } from 'react';
import { ContextManager, noopSessionFunctions } from '@/services/session';
import { ImageViewer } from './ImageViewer';
import { sessionSetters } from './sessionSetters';
import { createSessionStore } from './sessionStore';

const session = createSessionStore();
const functions = sessionSetters(session);

function App() {
  const state = useSyncExternalStore(session.subscribe, session.get);
  // The real setters are spread last, so they replace the no-op functions of the same name.
  return (
    <ContextManager.Provider value={{ ...state, ...noopSessionFunctions, ...functions }}>
      {state.showingGallery ? <ImageViewer /> : null}
    </ContextManager.Provider>
  );
}

test('images cover the screen until the worker closes the viewer', () => {
  functions.showGallery([{ uri: 'https://files/receipt.jpg' }]);
  render(<App />);
  expect(JSON.stringify(screen.toJSON())).toContain('https://files/receipt.jpg');
  fireEvent.press(screen.getByRole('button', { name: 'Cerrar' }));
  // Null means that `App` renders nothing any more.
  expect(screen.toJSON()).toBeNull();
  expect(session.get().galleryImages).toEqual([]);
});

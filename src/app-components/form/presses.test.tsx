/*
 * Presses one element per case in several form and product components and compares everything the
 * handler received with the expected list. All components share a single mock, so an extra call
 * fails a case just as a missing one does.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement } from 'react';
import { setLocale } from '@/locales';
import { ProductList } from '../products/ProductList';
import { BarcodeInput } from './BarcodeInput';
import { Photo } from './photo/Photo';
import { RatingScale } from './RatingScale';
import { VehicleSelector } from './VehicleSelector';

// Some elements are found by translated labels, such as "Delete photo", so the lookups depend on
// the locale.
beforeAll(() => setLocale('en'));

const handler = jest.fn();
// Clears the recorded calls but keeps the same function, which matters because the elements below
// capture it when the module loads.
beforeEach(() => handler.mockClear());

const shelf = 'file:///shelf.jpg';
const photo = (
  <Photo
    photoData={[shelf]}
    buttonText="Take photo"
    capturePhoto={handler}
    previewPhoto={handler}
    discardPhoto={handler}
  />
);

const milk = { id: '7', name: 'Milk', sku: '750' };
/**
 * The one product is closed in both variants, and `completed` alone differs: the last two cases
 * show that it decides whether Next submits.
 */
const products = (completed: boolean) => (
  <ProductList
    products={[milk]}
    extraData={{ 7: 'CLOSED' }}
    completed={completed}
    onProductPressHandler={handler}
    onEditPressHandler={handler}
    onSubmitHandler={() => handler('submit')}
  />
);

test.each<[string, ReactElement, string, unknown[]]>([
  // case, field, element to press, expected handler call
  ['a photo opens', photo, 'Photo', [{ type: 'PREVIEW_PHOTO', payload: shelf }]],
  ['its badge only removes it', photo, 'Delete photo', [{ type: 'DISCARD_PHOTO', payload: shelf }]],
  ['another is taken', photo, 'Take photo', [{ type: 'CAPTURE_PHOTO' }]],
  [
    'a field that cannot be typed into is scanned',
    <BarcodeInput key="code" editable={false} onPressHandler={() => handler('scan')} />,
    'Scan Product',
    ['scan'],
  ],
  [
    'the selected face is reported again',
    <RatingScale key="face" ratingValue="FAIR" onPressHandler={handler} />,
    'Fair!',
    [{ payload: 'FAIR' }],
  ],
  [
    'a vehicle is chosen',
    <VehicleSelector key="vehicle" vehicle="car" onPressHandler={handler} />,
    'Motorcycle',
    [{ payload: 'moto' }],
  ],
  ['a product opens', products(false), 'Milk', [{ type: 'SELECT', payload: milk }]],
  ['a done one is corrected', products(false), 'Edit', [{ type: 'EDIT', payload: milk }]],
  ['a page with open products stays', products(false), 'Next', []],
  ['a done page goes on', products(true), 'Next', ['submit']],
])('%s', (_case, field, name, expected) => {
  render(field);
  // The query returns null when no label matches, which lets the text lookup take over; that one
  // throws if the text is missing too.
  const found = screen.queryByLabelText(name) ?? screen.getByText(name);
  // The match may be a plain text, in which case the event climbs to the nearest enabled ancestor
  // with a press handler.
  fireEvent.press(found);
  // Flattening joins the argument lists of all calls: [['submit']] becomes ['submit'], and no
  // calls at all give [].
  expect(handler.mock.calls.flat()).toEqual(expected);
});

/*
 * Tests the photo and signature questions from the press to the reported answer. Uploads, alerts,
 * the gallery picker and file storage are mocked for the whole module, and the location functions
 * are spied on, while the hooks, components and store are the real ones. Each test starts from a
 * working but mocked position and overrides it where it needs another. Records put into the shared
 * store stay there for later tests.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { setLocale, strings } from '@/locales';
import { type FormQuestion, type ImageAnswer } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { pickPhotos } from '@/platform/camera/gallery';
import { showAlert } from '@/platform/dialogs/alert';
import { files } from '@/platform/files/files';
import { location } from '@/platform/location/location';
import { putImage } from '@/services/api/restApi';
import { setTopLevelNavigator } from '@/services/navigation/navigation';
import { store, StoreProvider, storeReady } from '@/store';
import { SubmissionActions } from '@/store/submission/actions';
import { createSubmissionRecord } from '@/store/submission/record';
import { SignatureField } from '../fields/EvidenceFields';
import { type ImageInputProps } from '../fields.types';
import { Questions } from '../Questions';
import { ImageInput } from './ImageInput';
import { isNearCustomer } from './isNearCustomer';
import { usePhotos } from './usePhotos';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));
jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/camera/gallery', () => ({ pickPhotos: jest.fn() }));
// The `kept:` prefix lets expectations tell a stored copy from the picked file, and 'huge' stands
// for a photo that cannot be stored. `resolveUri` returns its input, so the displayed URI equals
// the stored path.
jest.mock('@/platform/files/files', () => ({
  files: {
    keep: async (uri: string) => {
      if (uri === 'huge') throw new Error('The phone is full');
      return `kept:${uri}`;
    },
    resolveUri: async (uri: string) => uri,
    remove: jest.fn(async () => {}),
    prune: async () => {},
  },
}));

/**
 * The signing tests also use this point as the phone's position, and `atCustomer` measures its
 * distances from it.
 */
const coords = {
  latitude: 1,
  longitude: 2,
  accuracy: 5,
  altitude: null,
  heading: null,
  speed: null,
};
const question = { id: 1, title: 'Shelf', response_type: 'IMAGE_LOADER' } as FormQuestion;
const photo = (local: string): ImageAnswer => ({ local, remote: '', meta: {} });

const onChange = jest.fn();
const onCancel = jest.fn();

/**
 * The empty `act` lets pending promises such as the URI lookups settle, so existing photos are on
 * screen before a test presses anything.
 */
async function show(source: string, more: Partial<ImageInputProps> = {}) {
  const asked = { ...question, image_source: source };
  render(<ImageInput question={asked} onChange={onChange} onCancel={onCancel} {...more} />);
  await act(async () => {});
}
const capture = () => act(async () => fireEvent.press(screen.getByTestId('forms-photo')));

beforeEach(() => {
  setLocale('en');
  // This forgets recorded calls but keeps implementations, so the location spies are set again
  // below for tests that changed them.
  jest.clearAllMocks();
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  // `mock: true` marks the position as mocked, which the gallery test expects back as `mocked:
  // '1'` in each photo's meta.
  jest.spyOn(location, 'getFix').mockResolvedValue({ coords, timestamp: 7, mock: true });
});

test('appends gallery photos and flags a mocked location', async () => {
  jest.mocked(pickPhotos).mockResolvedValue(['a', 'b']);
  await show('gallery', { answer: [photo('old')] });
  await capture();
  const meta = { mocked: '1', gallery: true };
  const picked = [
    { ...photo('kept:a'), meta },
    { ...photo('kept:b'), meta },
  ];
  // The new photos must follow the existing one in the order in which they were picked.
  await waitFor(() => expect(onChange).toHaveBeenCalledWith([photo('old'), ...picked]));
});

test('photos that are ready at the same moment are all kept', () => {
  const { result } = renderHook(() => usePhotos(null, onChange));
  // Both shots arrive before a render could pass in a new answer, so the second keeps 'a' only
  // because `usePhotos` updates its ref at once. Without a position the meta holds just the time,
  // 7, and the orientation 1 is dropped.
  act(() => ['a', 'b'].forEach((file) => result.current.addShot(file, null, 1, 7)));
  const meta = { timestamp: 7 };
  expect(onChange).toHaveBeenLastCalledWith([
    { ...photo('a'), meta },
    { ...photo('b'), meta },
  ]);
});

test('blocks submitting while photos are being added', async () => {
  await storeReady;
  const onSubmit = jest.fn();
  // This photo already has a remote name, so only the late one should receive 'r2' from the
  // upload.
  const there = { ...photo('there'), remote: 'r1' };
  jest.mocked(pickPhotos).mockResolvedValue(['late']);
  let arrive = () => {};
  // The position stays pending until `arrive` rejects it, which holds the pick open after its file
  // has been stored.
  jest
    .mocked(location.getFix)
    .mockReturnValue(new Promise((_, reject) => (arrive = () => reject(new Error('none')))));
  render(
    <StoreProvider>
      <Questions
        questions={[{ ...question, image_source: 'gallery' }]}
        answers={{ 1: [there] }}
        onSubmit={onSubmit}
      />
    </StoreProvider>,
  );
  await act(async () => {});
  const openFooterOrSubmission = () =>
    act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  await capture();
  await openFooterOrSubmission();
  expect(onSubmit).not.toHaveBeenCalled();

  // A failed position lookup still adds the photo, with empty meta, and ends the wait. The next
  // press can then upload and submit.
  await act(async () => arrive());
  jest.mocked(putImage).mockResolvedValue({ data: 'r2', error: null, traceId: '' });
  await openFooterOrSubmission();
  expect(onSubmit.mock.lastCall?.[0]).toEqual({
    1: [there, { ...photo('kept:late'), remote: 'r2' }],
  });
});

test('adds the photos that could be stored even without a position, and ignores an empty pick', async () => {
  jest.mocked(location.isEnabled).mockResolvedValue(false);
  // In the first pick 'a' is stored and 'huge' is refused, giving one photo and one alert. The
  // second pick is empty and must change nothing. `onCancel` stays silent because a gallery opened
  // directly gets no callback for an empty result.
  jest.mocked(pickPhotos).mockResolvedValueOnce(['a', 'huge']).mockResolvedValueOnce([]);
  await show('gallery');
  await capture();
  expect(onChange).toHaveBeenCalledWith([photo('kept:a')]);
  expect(showAlert).toHaveBeenCalledTimes(1);
  await capture();
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
});

test('a soft-rejected task offers both camera and gallery', async () => {
  // The soft reject overrides the question's own source, so the sheet opens instead of the camera.
  await show('camera', { countSoftReject: 1 });
  await capture();
  expect(screen.getByText('Take photo')).toBeTruthy();
  // A failing picker is treated as an empty pick after its alert. As the gallery was chosen from
  // the sheet, that also counts as cancelling.
  jest.mocked(pickPhotos).mockRejectedValue(new Error('Only in the cloud'));
  await act(async () => fireEvent.press(screen.getByText('Choose from gallery')));
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(showAlert).toHaveBeenCalledWith(strings.errorOops, strings.pictureNotSaved);
});

test('discarding a photo deletes only its file; discarding the last clears the answer', async () => {
  await show('camera', { answer: [photo('good'), photo('blurred')] });
  const discard = (place: number) =>
    act(async () => fireEvent.press(screen.getAllByLabelText('Delete photo')[place] as never));
  await discard(1);
  expect(onChange).toHaveBeenLastCalledWith([photo('good')]);
  expect(jest.mocked(files.remove).mock.calls).toEqual([['blurred']]);
  // `onChange` is a mock, so the answer prop never shrinks. A fresh render with a single photo
  // sets up the last case.
  screen.unmount();
  await show('camera', { answer: [photo('good')] });
  await discard(0);
  expect(onChange).toHaveBeenLastCalledWith(null);
});

const here = { latitude: 19, longitude: -99, mocked: false };
/** One degree of latitude is 111.2 kilometres. */
const north = (km: number) => ({ latitude: 19 + km / 111.195, longitude: -99 });

// The limit is 3 km, so 2.9 passes and 3.1 fails; `north(2.9)` is about latitude 19.0261. The
// mocked case has distance 0, so only its flag can refuse it.
test.each([
  ['near the door', here, [north(2.9), null], true],
  ['too far from both points', here, [north(3.1), north(3.1)], false],
  ['near the geocoded address', here, [null, north(1)], true],
  ['with a mocked location', { ...here, mocked: true }, [north(0), null], false],
  ['without a customer location', here, [null, undefined], false],
] as const)('signing %s', (_, position, points, isNear) => {
  expect(isNearCustomer(position, points, 3)).toBe(isNear);
});

/**
 * Puts the customer `km` north of `coords`: 2.9 gives a latitude of about 1.0261.
 */
const atCustomer = (km: number, more: Partial<Quest> = {}): Partial<Quest> => ({
  pickingAndDelivery: { dropOffLocation: { latitude: 1 + km / 111.195, longitude: 2 } },
  ...more,
});

const addressSuggested = { dropOffLocation: coords };
// The stored record holds an address at the phone's position, while the task with this id has its
// customer 9 km away. Signing passes without a warning only if the record's address counts too.
store.dispatch(
  SubmissionActions.setNewSubmission({ ...createSubmissionRecord('corrected'), addressSuggested }),
);

// Each row gives a name, the expected warning, empty for none, and the task fields to merge. The
// 2.9 and 3.1 rows enclose the default limit; a store distance of 5 lets 4.9 pass, while 0 falls
// back to the default.
test.each<[string, string, Partial<Quest>]>([
  ['for a task without a customer', '', {}],
  ['near the customer', '', atCustomer(2.9)],
  ['far from the customer', 'Your location\nis not correct', atCustomer(3.1)],
  ['nowhere known', 'We could not find your location', atCustomer(0, { id: 'lost' })],
  ['with the location off', 'Your location is off', atCustomer(0, { id: 'off' })],
  ['near the address that the worker corrected', '', atCustomer(9, { id: 'corrected' })],
  [
    'as far away as the store allows',
    '',
    atCustomer(4.9, { meta: { store: { dropOffValidationDistance: 5 } } }),
  ],
  [
    'near the customer of a store without an own distance',
    '',
    atCustomer(2.9, { meta: { store: { dropOffValidationDistance: 0 } } }),
  ],
  [
    'far away, for an order that somebody else delivers',
    '',
    atCustomer(9, { type: 'PICKING_SHOPPER' }),
  ],
  [
    'far away, for a brand that skips the check',
    '',
    atCustomer(9, { meta: { brand: { ignoreDropOffValidation: true } } }),
  ],
])('signing %s shows the warning "%s"', async (_, warning, task) => {
  // A position that is not mocked replaces the one from `beforeEach`, which would be refused at
  // any distance.
  const fix = { coords, timestamp: 7, mock: false };
  jest.spyOn(location, 'getFix').mockResolvedValue(fix);
  if (task.id === 'lost') jest.spyOn(location, 'getFix').mockRejectedValue(new Error('none'));
  if (task.id === 'off') jest.spyOn(location, 'isEnabled').mockResolvedValue(false);
  const dispatch = jest.fn();
  setTopLevelNavigator({ dispatch });
  const onCheckLocation = jest.fn();
  // `task` is spread last so that a row can replace the default id or type.
  const quest: Quest = { id: 'Q', type: 'DELIVERY_SHOPPER', status: 'IN_PROGRESS', ...task };
  const handlers = { onCheckLocation, awaitAnswer: () => {}, readAnswer: () => undefined };
  const page = { quest, isFooter: true, ...handlers };
  render(<SignatureField question={question} onChange={onChange} page={page} />);
  await act(async () => fireEvent.press(screen.getByText('Sign here')));
  if (warning) {
    await screen.findByText(warning);
    // The signature screen must not open before the worker has chosen to continue.
    expect(dispatch).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Continue'));
  }
  await waitFor(() => expect(dispatch).toHaveBeenCalledTimes(1));
  // Plays the part of the signature screen, which hands back the file through the `onGoBack` route
  // parameter.
  await act(() => dispatch.mock.lastCall?.[0].payload.params.onGoBack('signed.jpg'));
  // The page hears true after a passed or skipped check and false after continuing past a warning,
  // exactly once.
  expect(onCheckLocation.mock.calls).toEqual([[!warning]]);
  expect(onChange).toHaveBeenCalledWith([photo('signed.jpg')]);
});

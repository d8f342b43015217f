import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type FormQuestion } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { pickPhotos } from '@/platform/camera/gallery';
import { files } from '@/platform/files/files';
import { putImage } from '@/services/api/restApi';
import { inBatchOrder } from '@/services/batch/orders';
import { ContextManager, initialSession, noopSessionFunctions } from '@/services/session';
import { actions, store, StoreProvider, storeReady } from '@/store';
import { createSubmissionRecord } from '@/store/submission/record';
import { HeaderQuestionLoop } from './HeaderQuestionLoop';

jest.mock('@/services/api/restApi', () => ({ putImage: jest.fn() }));
jest.mock('@/platform/camera/gallery', () => ({ pickPhotos: jest.fn() }));

test('a double tap advances only one page', async () => {
  await storeReady;
  const pages = [1, 2, 3].map((id): FormQuestion[] => [{ id, response_type: 'LABEL' }]);
  const batch = inBatchOrder([{ id: 'Q', type: 'MERCHANDISING', status: 'IN_PROGRESS' }], ['']);
  const [quest] = batch;
  if (!quest) throw new Error('No task');
  const onNext = jest.fn();
  render(
    <StoreProvider>
      <HeaderQuestionLoop {...{ pages, quest, onNext }} schema={{}} batchedQuests={batch} />
    </StoreProvider>,
  );
  const clock = jest.spyOn(Date, 'now');
  const tapAt = async (time: number) => {
    clock.mockReturnValue(time);
    await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  };
  await tapAt(10_000);
  await tapAt(10_120);
  screen.getByTestId('question-2');
  await tapAt(11_000);
  screen.getByTestId('question-3');
  // The clock was set back by an hour.
  await tapAt(12_000 - 3_600_000);
  expect(onNext).toHaveBeenCalledTimes(1);
});

test('stores header answers for every order of the batch', async () => {
  await storeReady;
  const { setInitQuest, setNewSubmission } = actions.SubmissionActions;
  store.dispatch(
    setNewSubmission({ ...createSubmissionRecord('A'), headerAnswers: { 1: 'by car' } }),
  );
  store.dispatch(setInitQuest('B'));
  const orders = ['A', 'B'].map((id): Quest => ({ id, type: 'SHOPPER', status: 'IN_PROGRESS' }));
  const batch = inBatchOrder(orders, ['']);
  const pages: FormQuestion[][] = [[{ id: 1, response_type: 'LABEL' }]];
  const [quest] = batch;
  if (!quest) throw new Error('No task');
  render(
    <StoreProvider>
      <HeaderQuestionLoop
        {...{ pages, quest }}
        schema={{}}
        batchedQuests={batch}
        onNext={() => {}}
      />
    </StoreProvider>,
  );
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  const { A, B } = store.getState().submission.quests;
  expect([A?.headerAnswers, B?.headerAnswers]).toEqual([{ 1: 'by car' }, { 1: 'by car' }]);
});

test('an upload that ends after the page was reopened leaves the photos taken since', async () => {
  await storeReady;
  const arrivals: ((id: string) => void)[] = [];
  jest
    .mocked(putImage)
    .mockImplementation(
      () =>
        new Promise((resolve) =>
          arrivals.push((data) => resolve({ data, error: null, traceId: '' })),
        ),
    );
  let keepSlow = () => {};
  jest
    .spyOn(files, 'keep')
    .mockImplementation((uri) =>
      uri === 'slow'
        ? new Promise((resolve) => (keepSlow = () => resolve(uri)))
        : Promise.resolve(uri),
    );
  store.dispatch(actions.SubmissionActions.setInitQuest('photos'));
  const batch = inBatchOrder([{ id: 'photos', type: 'SALES', status: 'IN_PROGRESS' }], ['']);
  const [quest] = batch;
  if (!quest) throw new Error('No task');
  const pages: FormQuestion[][] = [
    [{ id: 1, response_type: 'IMAGE_LOADER', image_source: 'gallery' }],
  ];
  const session = { ...initialSession, ...noopSessionFunctions, userId: '1001' };
  const open = () =>
    render(
      <StoreProvider>
        <ContextManager.Provider value={session}>
          <HeaderQuestionLoop
            {...{ pages, quest }}
            schema={{}}
            batchedQuests={batch}
            onNext={() => {}}
          />
        </ContextManager.Provider>
      </StoreProvider>,
    );
  const takePhoto = async (file: string) => {
    jest.mocked(pickPhotos).mockResolvedValueOnce([file]);
    await act(async () => fireEvent.press(screen.getByTestId('forms-photo')));
  };

  open();
  await takePhoto('first');
  await act(async () => fireEvent.press(screen.getByTestId('forms-nextButton')));
  await takePhoto('slow');
  screen.unmount();
  open();
  await takePhoto('second');
  await act(async () => keepSlow());
  for (const [index, id] of ['A', 'B', 'C'].entries()) {
    await act(async () => arrivals[index]?.(id));
  }
  expect(store.getState().submission.quests.photos?.headerAnswers[1]).toMatchObject([
    { local: 'first', remote: 'A' },
    { local: 'second', remote: 'B' },
    { local: 'slow', remote: 'C' },
  ]);
});

import { act, renderHook } from '@testing-library/react-native';
import { uploadPicture } from '@/screens/onboarding/shared/uploadPicture';
import { photoSlots, useIdentityPhotos } from './useIdentityPhotos';

jest.mock('@/screens/onboarding/shared/uploadPicture', () => ({ uploadPicture: jest.fn() }));

const photo = (local: string) => ({ local, meta: {} }) as Parameters<typeof uploadPicture>[0];

test('a photo discarded during its upload is neither saved nor lends its id to the next', async () => {
  let finishUpload = (_id: string) => {};
  jest
    .mocked(uploadPicture)
    .mockImplementation(async ({ local }) => `id of ${local}`)
    .mockReturnValueOnce(new Promise((resolve) => (finishUpload = resolve)));
  const { result } = renderHook(useIdentityPhotos);
  for (const { field } of photoSlots) act(() => result.current.change(field, photo(field)));

  const firstRun = result.current.upload();
  act(() => result.current.change('frontSideId', null));
  act(() => result.current.change('frontSideId', photo('retaken')));
  await act(async () => {
    finishUpload('id of the discarded photo');
    expect(await firstRun).toBeUndefined();
  });

  await act(async () => {
    expect(await result.current.upload()).toEqual({
      frontSideId: 'id of retaken',
      backSideId: 'id of backSideId',
      selfieId: 'id of selfieId',
    });
  });
  expect(uploadPicture).toHaveBeenCalledTimes(4);
});

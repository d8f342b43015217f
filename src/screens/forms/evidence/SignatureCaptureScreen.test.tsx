import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type * as React from 'react';
import { strings } from '@/locales';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { location } from '@/platform/location/location';
import { type SignaturePadProps } from '@/platform/signature/signaturePad.types';
import { alerts, renderScreen } from '@/testing';
import { SignatureCaptureScreen } from './SignatureCaptureScreen';

let mockStroke: (() => void) | undefined;
jest.mock('@/platform/signature/signaturePad', () => ({
  SignaturePad: ({ ref, onStroke }: SignaturePadProps) => {
    mockStroke = onStroke;
    jest
      .requireActual<typeof React>('react')
      .useImperativeHandle(ref, () => ({ clear: () => {}, save: async () => 'signature.jpg' }));
    return null;
  },
}));
jest.mock('@/platform/lifecycle/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
jest.mock('@/services/device/photos', () => ({ savePhoto: jest.fn() }));

test('a customer signs undisturbed where no position is found', async () => {
  jest.spyOn(location, 'isEnabled').mockResolvedValue(true);
  jest.spyOn(location, 'getFix').mockRejectedValue(new Error('timeout'));
  const onGoBack = jest.fn();
  await renderScreen(SignatureCaptureScreen, 'FormDeliverySignature', { questId: 'Q', onGoBack });
  await waitFor(() => expect(mockStroke).toBeDefined());
  act(() => mockStroke?.());
  fireEvent.press(screen.getByText(strings.nextScreen));
  await waitFor(() => expect(onGoBack).toHaveBeenCalledWith('signature.jpg'));
  expect(alerts).not.toHaveBeenCalled();
});

test("only the arrow closes the pad, not Android's back gesture", async () => {
  const { stack } = await renderScreen(
    SignatureCaptureScreen,
    'FormDeliverySignature',
    { questId: 'Q' },
    {
      from: 'FormScreen',
    },
  );
  expect(jest.mocked(onBackPress).mock.lastCall?.[0]()).toBe(true);
  expect(stack()).toEqual(['FormScreen', 'FormDeliverySignature']);
  fireEvent.press(screen.getByLabelText(strings.goBack));
  await waitFor(() => expect(stack()).toEqual(['FormScreen']));
});

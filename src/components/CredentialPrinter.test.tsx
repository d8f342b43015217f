import { render, waitFor } from '@testing-library/react-native';
import { strings } from '@/locales';
import { showAlert } from '@/platform/dialogs/alert';
import { pdfExport } from '@/platform/files/pdfExport';
import { permission } from '@/services/device/permissions';
import { CredentialPrinter } from './CredentialPrinter';

jest.mock('@/platform/dialogs/alert', () => ({ showAlert: jest.fn() }));
jest.mock('@/services/device/permissions', () => ({ permission: jest.fn() }));
jest.mock('@/platform/files/pdfExport', () => ({
  pdfExport: { needsPhotoPermission: true, create: jest.fn() },
}));

test('a refused permission and a failed conversion each end one export, not the next', async () => {
  const paths: (string | undefined)[] = [];
  const printer = (isPressed: boolean) => (
    <CredentialPrinter pressedPrintButton={isPressed} onPrintCompleted={(path) => paths.push(path)}>
      {null}
    </CredentialPrinter>
  );
  const { rerender } = render(printer(false));
  async function press() {
    const before = paths.length;
    rerender(printer(true));
    await waitFor(() => expect(paths).toHaveLength(before + 1));
    rerender(printer(false));
  }

  jest.mocked(permission).mockResolvedValue('denied');
  await press();
  expect(pdfExport.create).not.toHaveBeenCalled();

  jest
    .mocked(permission)
    .mockImplementation(async (mode) => (mode === 'check' ? 'denied' : 'granted'));
  jest
    .mocked(pdfExport.create)
    .mockRejectedValueOnce(new Error('no space'))
    .mockResolvedValue('id.pdf');
  await press();
  await press();
  expect(paths).toEqual([undefined, undefined, 'id.pdf']);
  expect(jest.mocked(showAlert).mock.calls).toEqual([['', strings.permissionsTitle]]);
});

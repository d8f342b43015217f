import { setLocale, strings } from '@/locales';
import { permissions } from '@/platform/device/permissions';
import { links } from '@/platform/lifecycle/links';
import { requestPermissionOrOpenSettings } from './permissions';

test.each([
  ['iOS', 'location', 'blocked'],
  ['Android', 'camera', 'denied'],
] as const)('on %s the settings open at the press after a refusal', async (_, kind, checked) => {
  setLocale('pt');
  const openSettings = jest.spyOn(links, 'openSettings').mockClear().mockResolvedValue();
  jest.spyOn(permissions, 'check').mockResolvedValue(checked).mockResolvedValueOnce('denied');
  jest.spyOn(permissions, 'request').mockResolvedValue('blocked');
  await requestPermissionOrOpenSettings(kind);
  expect(openSettings).not.toHaveBeenCalled();
  await requestPermissionOrOpenSettings(kind);
  expect(openSettings).toHaveBeenCalledWith(strings.allowInBrowserSettings);
});

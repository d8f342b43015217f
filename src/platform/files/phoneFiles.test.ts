import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { saveToLibraryAsync } from 'expo-media-library/legacy';
import { Platform } from 'react-native';
import { photoLibrary } from '../camera/photoLibrary';
import { files } from './files';

/** The fake file system, and its free space in bytes. */
const mockDisk = new Map<string, Uint8Array>();
let mockFreeBytes = Infinity;

jest.mock('expo-file-system', () => {
  class File {
    readonly uri: string;
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/');
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    get size() {
      return mockDisk.get(this.uri)?.length ?? 0;
    }
    bytesSync = () => mockDisk.get(this.uri);
    open = () => ({ readBytes: () => mockDisk.get(this.uri), close: () => {} });
    delete = () => void mockDisk.delete(this.uri);
    /** Like a real disk: truncates the file first, then writes only what fits. */
    write = (bytes: Uint8Array) => void mockDisk.set(this.uri, bytes.slice(0, mockFreeBytes));
    moveSync = (to: File) => {
      mockDisk.set(to.uri, mockDisk.get(this.uri) ?? new Uint8Array());
      mockDisk.delete(this.uri);
    };
  }
  class Directory extends File {
    create = () => {};
  }
  return { File, Directory, Paths: { document: 'file:///documents' } };
});

jest.mock('expo-media-library', () => ({
  Asset: { create: jest.fn() },
  requestPermissionsAsync: jest.fn(),
}));
jest.mock('expo-media-library/legacy', () => ({ saveToLibraryAsync: jest.fn() }));

const jpeg = Uint8Array.of(0xff, 0xd8, 0xff, 0xd9);
const stamped = Uint8Array.of(0xff, 0xd8, 1, 2, 3, 0xff, 0xd9);

test('a write to a full disk leaves the photo unchanged', async () => {
  mockDisk.set('file:///cache/shot.jpg', jpeg);
  const photo = await files.keep('/cache/shot.jpg');

  mockFreeBytes = 5;
  await expect(files.writeBytes(photo, stamped)).rejects.toThrow();
  expect([...mockDisk]).toEqual([[photo, jpeg]]);

  mockFreeBytes = Infinity;
  await files.writeBytes(photo, stamped);
  expect([...mockDisk]).toEqual([[photo, stamped]]);
});

test.each([
  ['picked.webp', [0x89, 0x50, 0x4e, 0x47], /\.png$/],
  ['picked.png', [0xff, 0xd8, 0xff, 0xe0], /\.jpg$/],
])('%s gets the extension of its real format', async (name, bytes, extension) => {
  mockDisk.set(`file:///cache/${name}`, Uint8Array.from(bytes));
  expect(await files.keep(`file:///cache/${name}`)).toMatch(extension);
});

test('rejects an image that is neither JPEG nor PNG', async () => {
  mockDisk.set('file:///cache/a.heic', Uint8Array.of(0, 0, 0, 24));
  await expect(files.keep('file:///cache/a.heic')).rejects.toThrow();
});

test('adds photos to the photo library, on iOS without writing them anew', async () => {
  const [create, save] = [jest.mocked(Asset.create), jest.mocked(saveToLibraryAsync)];
  jest.replaceProperty(Platform, 'OS', 'ios');
  await photoLibrary.save('file:///documents/a.jpg');
  expect(requestPermissionsAsync).toHaveBeenCalledWith(true);
  expect([create.mock.calls, save.mock.calls]).toEqual([[['file:///documents/a.jpg']], []]);

  jest.replaceProperty(Platform, 'OS', 'android');
  await photoLibrary.save('file:///documents/b.jpg');
  expect(save.mock.calls).toEqual([['file:///documents/b.jpg']]);
  expect(create).toHaveBeenCalledTimes(1);
});

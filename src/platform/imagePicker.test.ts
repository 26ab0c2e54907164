/*
 * Runs `pickSquareImage` for phones with both Expo modules replaced: one mock decides what the
 * user picks, the other records the resizing.
 */
import { pickSquareImage } from './imagePicker';

/**
 * Jest moves `jest.mock` above the imports and lets its factories use outer variables only if
 * their names start with `mock`.
 */
const mockLibrary = jest.fn();
const mockResize = jest.fn();

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: () => mockLibrary() }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: (uri: string) => ({
      resize: (size: object) => {
        mockResize(uri, size);
        const saveAsync = async ({ format }: { format: string }) => ({
          uri: `small.${format}`,
          base64: 'AAAA',
        });
        return { renderAsync: async () => ({ saveAsync }) };
      },
    }),
  },
}));

test('the picked photo is returned as a small square JPEG, and nothing if the user cancels', async () => {
  mockLibrary.mockResolvedValueOnce({ canceled: false, assets: [{ uri: 'large.heic', fileName: null }] });
  // The missing file name becomes undefined, which `toEqual` ignores.
  expect(await pickSquareImage(300)).toEqual({ uri: 'small.jpeg', mime: 'image/jpeg', base64: 'AAAA' });
  expect(mockResize.mock.calls).toEqual([['large.heic', { width: 300, height: 300 }]]);

  mockLibrary.mockResolvedValueOnce({ canceled: true, assets: null });
  expect(await pickSquareImage(300)).toBeUndefined();
});

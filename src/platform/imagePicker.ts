import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { type PickedImage, toBytes } from './pickedImage';

/** Returns undefined if the user cancels. */
export async function pickSquareImage(side: number): Promise<PickedImage | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: [1, 1],
  });
  const chosen = assets?.[0];
  if (!chosen) return undefined;
  const small = await ImageManipulator.manipulate(chosen.uri)
    .resize({ width: side, height: side })
    .renderAsync();
  const { uri, base64 } = await small.saveAsync({ format: SaveFormat.JPEG, compress: 0.9, base64: true });
  return { uri, mime: 'image/jpeg', fileName: chosen.fileName ?? undefined, base64: base64 ?? '' };
}

export function addImage(form: FormData, field: string, image: PickedImage, fileName: string): void {
  // Phones can't create a Blob from bytes. But these three properties are all that `fetch` needs to send a file.
  const part = { name: fileName, type: image.mime, bytes: async () => toBytes(image) };
  form.append(field, part as unknown as Blob);
}

import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { bytesOf, type Picture } from './picture';

/** Lets the user choose a photo and cut a square out of it. Nothing when the user gives up. */
export async function pickSquareImage(side: number): Promise<Picture | undefined> {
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

/** Puts the picture into a form as a file. */
export function addImage(form: FormData, field: string, picture: Picture, fileName: string): void {
  // A phone has no Blob made of bytes. The transport asks a part for these three, whatever its type says.
  const part = { name: fileName, type: picture.mime, bytes: async () => bytesOf(picture) };
  form.append(field, part as unknown as Blob);
}

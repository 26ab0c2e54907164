/*
 * Picks an image with the browser's file dialog, crops and shrinks it on a canvas, and adds the
 * resulting JPEG to a form.
 */
import { type PickedImage, toBytes } from './pickedImage';

function chooseFile(): Promise<File | undefined> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('change', () => resolve(input.files?.[0]));
    // Without this event, the promise would stay pending after the user cancels.
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });
}

/** The same as on phones, but the user can't choose the square: it is always the center of the image. */
export async function pickSquareImage(side: number): Promise<PickedImage | undefined> {
  const file = await chooseFile();
  if (!file) return undefined;
  const image = await createImageBitmap(file);
  const canvas = document.createElement('canvas');
  canvas.width = side;
  canvas.height = side;
  // The shorter side decides the square. An image of 400 × 300 gives a cut of 300, with left 50
  // and top 0.
  const cut = Math.min(image.width, image.height);
  const left = (image.width - cut) / 2;
  const top = (image.height - cut) / 2;
  canvas.getContext('2d')?.drawImage(image, left, top, cut, cut, 0, 0, side, side);
  const uri = canvas.toDataURL('image/jpeg', 0.9);
  // The base64 text is what follows the comma of the data URL.
  return { uri, mime: 'image/jpeg', fileName: file.name, base64: uri.slice(uri.indexOf(',') + 1) };
}

export function addImage(form: FormData, field: string, image: PickedImage, fileName: string): void {
  form.append(field, new Blob([toBytes(image)], { type: image.mime }), fileName);
}

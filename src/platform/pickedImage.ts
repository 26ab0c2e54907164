export interface PickedImage {
  uri: string;
  mime: 'image/jpeg';
  /** Name of the original file, if the phone reports it. */
  fileName?: string;
  base64: string;
}

export const toBytes = ({ base64 }: PickedImage) =>
  Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

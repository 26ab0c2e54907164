/** A picture that the user chose, as JPEG. */
export interface Picture {
  /** To show it. */
  uri: string;
  mime: 'image/jpeg';
  /** The chosen file's own name, where the phone tells it. */
  fileName?: string;
  base64: string;
}

export const bytesOf = ({ base64 }: Picture) =>
  Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

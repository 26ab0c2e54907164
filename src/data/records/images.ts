import type { Amount } from './amount';

/** An image or video of a record. If several have the same `name`, the app usually uses the first. */
export interface Image {
  id: Amount;
  /** What the image is for: 'background', 'portrait' … */
  name: string;
  /** Path on the CDN, or a full URL. */
  url: string;
  parentType: string;
  parentId: number;
  /** If present, the image is meant for cards with this design (`Treatment`). */
  treatmentId?: number;
  position?: string;
  cardSide?: string;
}

export type Video = Image;

/** URLs of a rendered image in several sizes. `size102` is 102 pixels wide, and so on. */
export interface ImageSizes {
  size102?: string;
  size201?: string;
  size402?: string;
  /** Only present from season 2020 on. */
  svg?: { size200?: string; size400?: string; size600?: string; full?: string };
}

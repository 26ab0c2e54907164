/** An image or video of a record. If several have the same `name`, the app uses the first. */
export interface Image {
  id: number;
  /** What the image is for: 'background', 'portrait' … */
  name: string;
  /** Path on the CDN, or a full URL. */
  url: string;
  /** Type of the record that the image belongs to. */
  parentType: string;
  parentId: number;
  /** If present, the image is only for cards with this treatment (card design). */
  treatmentId?: number;
  position?: string;
  cardSide?: string;
}

export type Video = Image;

/** URLs of a rendered image in several sizes. The names contain the width in pixels. */
export interface ImageSizes {
  size102?: string;
  size201?: string;
  size402?: string;
  /** Only present from season 2020 on. */
  svg?: { size200: string; size400: string; size600: string; full: string };
}

/** One picture of a record. `name` is its role; the first entry of a role counts. */
export interface Image {
  id: number;
  name: string;
  /** A path on the picture host, or a whole address. */
  url: string;
  parentType: string;
  parentId: number;
  /** The treatment this picture belongs to; null or absent: any. */
  treatmentId?: number;
  position?: string;
  cardSide?: string;
}

export type Video = Image;

/** Finished pictures by size; all values are addresses. */
export interface ImageSizes {
  size102?: string;
  size201?: string;
  size402?: string;
  /** Only from season 2020 on. */
  svg?: { size200: string; size400: string; size600: string; full: string };
}

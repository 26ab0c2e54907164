import { imageSource, imageSourceFromList } from '@/components/ui/images';
import type { PlayerFrame } from '@/data/records';

/** Without a card's own look. */
export const portraitOf = ({ images }: PlayerFrame) =>
  imageSourceFromList(images, 'name = "portrait" AND treatmentId = null');

export const flagOf = ({ country }: PlayerFrame) =>
  imageSource(country && `/assets/flags/${country.toLowerCase()}.png`);

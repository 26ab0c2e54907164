import { imageSourceFromList } from '@/components/ui/images';
import type { PlayerFrame } from '@/data/records';

/** The player's general portrait, not one that belongs to a certain kind of card. */
export const portraitOf = ({ images }: PlayerFrame) =>
  imageSourceFromList(images, 'name = "portrait" AND treatmentId = null');

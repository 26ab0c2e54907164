import { imageSourceFromList } from '@/components/ui/images';
import type { PlayerFrame } from '@/data/records';

/** Without a card's own look. */
export const portraitOf = ({ images }: PlayerFrame) =>
  imageSourceFromList(images, 'name = "portrait" AND treatmentId = null');

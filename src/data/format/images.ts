import type { Image } from '../records';
import { formatProperties } from './formatting';

export const formatImage = (image: Image) => ({ ...formatProperties(image), id: String(image.id) });

export const formatVideo = formatImage;

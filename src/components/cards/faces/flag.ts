import { imageSource, type PictureSource } from '@/components/ui/images';

/** The flag of a country's code; nothing for a player whose country isn't known. */
export const flagOf = (country: string | undefined): PictureSource | null =>
  country ? imageSource(`/assets/flags/${country.toLowerCase()}.png`) : null;

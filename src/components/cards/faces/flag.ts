import { imageSource, type RemoteImageSource } from '@/components/ui/images';

/** Returns the image of a country's flag, or null if the country isn't known. */
export const flagOf = (country: string | undefined): RemoteImageSource | null =>
  country ? imageSource(`/assets/flags/${country.toLowerCase()}.png`) : null;

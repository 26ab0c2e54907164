/*
 * Points to the flag image of a country, or to none.
 */
import { imageSource, type RemoteImageSource } from '@/components/ui/images';

export const flagOf = (country: string | undefined): RemoteImageSource | null =>
  country ? imageSource(`/assets/flags/${country.toLowerCase()}.png`) : null;

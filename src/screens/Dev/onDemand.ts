import { offerOpenScreen } from './openScreen';

/** Phones have no address to ask for a developer's page with. */
export function openOnDemand(): boolean {
  offerOpenScreen();
  return false;
}

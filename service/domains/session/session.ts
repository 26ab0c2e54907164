import type { Domain } from '../../Domain';
import { addProviders } from './providers';
import { addRegistration } from './registration';
import { addSignIn } from './signIn';
import { addTwoFactor } from './twoFactor';

export const session: Domain = (parts) => {
  addSignIn(parts);
  addTwoFactor(parts);
  addRegistration(parts);
  addProviders(parts);
};

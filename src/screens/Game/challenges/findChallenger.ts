import { openPVPSearch } from '@/routes/nav';
import { t } from '@/translations/t';

/** Leads to a user by name, and on to a challenge. */
export const findChallenger = () =>
  openPVPSearch({
    titleText: t('screenTitle_findAChallenger', 'Find a Challenger'),
    passProps: { directToChallenge: true },
  });

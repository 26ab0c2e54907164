import { openPVPSearch } from '@/routes/nav';
import { t } from '@/translations/t';

/** Opens the search for a user to challenge. */
export const findChallenger = () =>
  openPVPSearch({
    titleText: t('screenTitle_findAChallenger', 'Find a Challenger'),
    passProps: { directToChallenge: true },
  });

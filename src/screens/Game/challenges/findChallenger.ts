import { openPVPSearch } from '@/routes/nav';
import { t } from '@/translations/t';

export const findChallenger = () =>
  openPVPSearch({
    titleText: t('screenTitle_findAChallenger', 'Find a Challenger'),
    passProps: { directToChallenge: true },
  });

import { journey } from './helpers/journey';
import { speedUpAnimations } from './helpers/speedUp';
import { swipeAway } from './helpers/swipeAway';

export default journey(
  'The Tier One tutorial works even if the settings and videos don’t load',
  async (user) => {
    const { page, service } = user;
    user.expectsError(/ERR_|Failed to fetch/);
    await speedUpAnimations(user);
    await user.opensAppSignedIn();
    await service.injectFault({ path: 'settings/android', kind: 'slow', seconds: 60 });
    await page.route(/\.mp4/, (route) => route.abort());
    await user.opensScreen('nuvra.auth.onboarding.tierOne.TierOneOpenPack', {}, 'bare');

    await user.taps('OPEN PACK');
    await user.taps('Swipe to view cards');
    await swipeAway(user, ['doctorloot', 'kiravolt', 'bigsalmon', 'hexandy', 'minibossmo']);
    await user.taps('OPEN ANOTHER PACK');
    await user.taps('OPEN PACK');
    await user.taps('Swipe to view cards');
    await swipeAway(user, ['sundayraid', 'papaquest', 'jellybyte', 'novapike', 'sundayraid']);
    await user.taps('VIEW TRADE');
    await user.taps('moonpilot');
    await user.taps('ACCEPT');
    await user.taps('VIEW MARKET');
    await user.taps(/FREE/);
    await user.taps('CONFIRM');
    await service.do('clear-faults');
    await user.taps('NEXT');
    await user.finds('Home', 'tab').waitFor();
  },
);

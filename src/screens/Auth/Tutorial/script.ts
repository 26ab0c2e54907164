import type { ImageRequireSource } from 'react-native';
import type { VideoView } from '@/platform/VideoView';
import type { OnboardingCard, TutorialFlow } from '@/routes/auth';

/** Without a key it is English in every language. */
export interface TutorialText {
  key?: string;
  text: string;
}

/** A question with one answer. */
export interface TutorialQuestion {
  title: TutorialText;
  message: TutorialText;
  answer: TutorialText;
}

/** What one tutorial shows and says. Its steps are the same for all. */
export interface TutorialScript {
  flow: TutorialFlow;
  pack: ImageRequireSource;
  film: Parameters<typeof VideoView>[0]['source'];
  canSkipFilm: boolean;
  reward: ImageRequireSource;
  /** The card that comes twice leaves again in the trade. */
  firstPack: OnboardingCard[];
  secondPack: OnboardingCard[];
  spareCard: ImageRequireSource;
  tradedCard: ImageRequireSource;
  /** Six; the second is free. */
  market: ImageRequireSource[];
  /** Parts of the collection that are there, as the screens say. */
  progress: { afterFirstPack: number; beforeMarket: number };
  texts: Record<
    | 'welcome'
    | 'getStarted'
    | 'tapThePack'
    | 'newCard'
    | 'swipe'
    | 'progress'
    | 'openAnother'
    | 'goal'
    | 'moreCards'
    | 'spareCard'
    | 'tradeSpares'
    | 'wantsToTrade'
    | 'viewTrade'
    | 'trading'
    | 'tapTheOffer'
    | 'incoming'
    | 'outgoing'
    | 'itemsIn'
    | 'itemsOut'
    | 'hasSentOffer'
    | 'minuteAgo'
    | 'almostThere'
    | 'checkTheMarket'
    | 'marketplace'
    | 'tapTheCard'
    | 'buy'
    | 'price'
    | 'team'
    | 'player'
    | 'type'
    | 'free'
    | 'achievement'
    | 'reward'
    | 'freePacks'
    | 'next',
    TutorialText
  >;
  purchase: TutorialQuestion;
}

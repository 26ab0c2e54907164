import type { ImageRequireSource } from 'react-native';
import type { VideoView } from '@/platform/VideoView';
import type { OnboardingCard, TutorialFlow } from '@/routes/auth';

/** An English text, and the key of its translations. Without a key, the text is English in every language. */
export interface TutorialText {
  key?: string;
  text: string;
}

/** A question that can only be confirmed. */
export interface TutorialQuestion {
  title: TutorialText;
  message: TutorialText;
  button: TutorialText;
}

/** The tutorials for Streamers and Tier One have the same steps, but each has its own script. */
export interface TutorialScript {
  flow: TutorialFlow;
  pack: ImageRequireSource;
  video: Parameters<typeof VideoView>[0]['source'];
  canSkipVideo: boolean;
  reward: ImageRequireSource;
  /** `firstPack` and `secondPack`: the cards in them. One comes twice, so that the user has a spare copy to trade. */
  firstPack: OnboardingCard[];
  secondPack: OnboardingCard[];
  spareCard: ImageRequireSource;
  tradedCard: ImageRequireSource;
  /** The cards on the tutorial's market: six, of which the second one is free. */
  market: ImageRequireSource[];
  /** How much of the collection is complete, from 0 to 1. */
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

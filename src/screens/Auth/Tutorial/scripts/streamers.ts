/*
 * Supplies the texts, pictures, cards and progress numbers of the streamers tutorial as one typed
 * object, without any logic. The cards tell a story that ends with a complete collection of nine:
 * four from the first pack, three new ones from the second, one from the trade and the last one
 * from the market. The fields depend on each other through the imported cards, so whoever swaps a
 * card in a pack has to check `spareCard`, `tradedCard`, `market` and `progress` as well.
 */
import card1 from '@assets/images/onboarding/streamers-2019/card01.png';
import card2 from '@assets/images/onboarding/streamers-2019/card02.png';
import card3 from '@assets/images/onboarding/streamers-2019/card03.png';
import card4 from '@assets/images/onboarding/streamers-2019/card04.png';
import card5 from '@assets/images/onboarding/streamers-2019/card05.png';
import card6 from '@assets/images/onboarding/streamers-2019/card06.png';
import card7 from '@assets/images/onboarding/streamers-2019/card07.png';
import card8 from '@assets/images/onboarding/streamers-2019/card08.png';
import card9 from '@assets/images/onboarding/streamers-2019/card09.png';
import card10 from '@assets/images/onboarding/streamers-2019/card10.png';
import pack from '@assets/images/onboarding/streamers-2019/starter.png';
import reward from '@assets/images/onboarding/streamers-2020/purplex2.png';
import video from '@assets/images/packs/nuvra/2019/onboarding-streamers.mp4';
import type { TutorialScript } from '../script';

/**
 * The numbers follow from the cards. The first pack gives card1 to card4, so progress is 4 / 9,
 * which a ProgressBar shows as 44%, and 9 - 4 = 5 is the number in `moreCards`. The second pack
 * adds card5, card6 and card7 but repeats card4, hence `isNew: false` there and card4 as the
 * spare. Trading it for card8 makes 4 + 3 + 1 = 8, hence 8 / 9 before the market. The missing
 * card9 has to stay second in `market`, because that is the free place.
 */
const script: TutorialScript = {
  flow: 'streamers',
  pack,
  video,
  canSkipVideo: false,
  reward,
  firstPack: [
    { image: card1, title: 'MossyKnight', isNew: true },
    { image: card2, title: 'TeaAtFive', isNew: true },
    { image: card3, title: 'OtterChaos', isNew: true },
    { image: card4, title: 'quietstorm', isNew: true },
  ],
  secondPack: [
    { image: card5, title: 'velvetcrit', isNew: true },
    { image: card6, title: 'FikaFriday', isNew: true },
    { image: card7, title: 'grandmadunk', isNew: true },
    { image: card4, title: 'quietstorm', isNew: false },
  ],
  spareCard: card4,
  tradedCard: card8,
  market: [card10, card9, card2, card5, card8, card4],
  progress: { afterFirstPack: 4 / 9, beforeMarket: 8 / 9 },
  texts: {
    welcome: { key: 'label_Welcome', text: 'Welcome' },
    getStarted: {
      key: 'onboardingLabel_GetStarted',
      text: 'Nuvra is all about collecting and trading cards, so let’s get you started.',
    },
    tapThePack: {
      key: 'onboardingLabel_TapForFreeCards',
      text: 'Tap the free pack below to see what cards are waiting for you inside...',
    },
    newCard: { key: 'onboardingLabel_onboardingLabel_NewCard', text: 'NEW CARD' },
    swipe: { key: 'onboardingLabel_SwipeToViewCards', text: 'Swipe to view cards' },
    progress: { key: 'onboardingLabel_OnboardingProgress', text: 'ONBOARDING COLLECTION PROGRESS' },
    openAnother: {
      key: 'onboardingLabel_OpenPackForCards',
      text: 'Tap the pack to open it and get more cards for your collection!',
    },
    goal: { key: 'onboardingLabel_FinishOnboarding', text: 'Finish Onboarding Collection' },
    moreCards: {
      key: 'onboardingLabel_YouNeedMoreCards',
      text: 'You need 5 more cards to finish your collection!',
    },
    spareCard: { key: 'onboardingLabel_SpareCard', text: 'You got a spare card!' },
    tradeSpares: {
      key: 'onboardingLabel_YouCanTradeSpares',
      text: 'You can trade your spares for cards you need.',
    },
    wantsToTrade: {
      key: 'onboardingLabel_UserWantsToTrade',
      text: 'It looks like another user wants to trade with you!',
    },
    viewTrade: { key: 'button_ViewTrade', text: 'VIEW TRADE' },
    trading: { key: 'Trading', text: 'Trading' },
    tapTheOffer: {
      key: 'onboardingLabel_TradeOfferTapToAccept',
      text: 'Someone offered to trade your spare card for a card you need — tap the trade to accept it!',
    },
    incoming: { key: 'Incoming', text: 'INCOMING' },
    outgoing: { key: 'Outgoing', text: 'OUTGOING' },
    itemsIn: { key: 'ItemsIn', text: 'ITEMS IN' },
    itemsOut: { key: 'ItemsOut', text: 'ITEMS OUT' },
    hasSentOffer: { key: 'onboardingLabel_HasSentOffer', text: 'has sent an offer' },
    minuteAgo: { key: 'onboardingLabel_OneMinAgo', text: '1 minute ago' },
    almostThere: { text: "You're almost there!" },
    checkTheMarket: { text: "Let's check the market to see if we can find the last card you need..." },
    marketplace: { key: 'onboardingLabel_Marketplace', text: 'Marketplace' },
    tapTheCard: { key: 'onboardingLabel_TapTheCard', text: 'There it is! Tap the\ncard to buy it!' },
    buy: { key: 'label_buy', text: 'BUY' },
    price: { key: 'label_Price', text: 'PRICE ◢' },
    team: { key: 'label_Team', text: 'TEAM' },
    player: { key: 'label_Player', text: 'PLAYER' },
    type: { key: 'label_Type', text: 'TYPE' },
    free: { key: 'label_Free', text: 'FREE' },
    achievement: { key: 'label_Achievement', text: 'ACHIEVEMENT' },
    reward: { key: 'label_Reward', text: 'REWARD' },
    freePacks: { key: 'label_FreePacks', text: 'Free Packs' },
    next: { key: 'button_Next', text: 'NEXT' },
  },
  purchase: {
    title: { key: 'label_confirmPurchase', text: 'Confirm Purchase' },
    message: {
      key: 'label_youSureBuyCardMarketplaceFree',
      text: 'Are you sure you want to buy this card for free from the marketplace?',
    },
    button: { key: 'button_confirm', text: 'CONFIRM' },
  },
};

/**
 * The `TutorialScript` annotation turns a missing or misspelt text name into a type error. It
 * doesn't check the translation keys or whether the cards and the progress agree; those have to be
 * kept in step by hand.
 */
export default script;

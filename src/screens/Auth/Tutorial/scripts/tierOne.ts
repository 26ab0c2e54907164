/*
 * Supplies the content of the Tier One tutorial in the same shape as the streamers script, so the
 * same components can show either. Its collection has eleven cards: five from the first pack, four
 * new ones from the second, one from the trade and one from the market. The card numbers follow
 * that story, while the file names don't, so the imports aren't in numerical order. One picture
 * serves as both the pack and the reward, and the video can be skipped here.
 */
import card3 from '@assets/images/onboarding/tierone-2020/bigsalmon.png';
import card11 from '@assets/images/onboarding/tierone-2020/cloudbiscuit.png';
import card1 from '@assets/images/onboarding/tierone-2020/doctorloot.png';
import card4 from '@assets/images/onboarding/tierone-2020/hexandy.png';
import card8 from '@assets/images/onboarding/tierone-2020/jellybyte.png';
import card2 from '@assets/images/onboarding/tierone-2020/kiravolt.png';
import card5 from '@assets/images/onboarding/tierone-2020/minibossmo.png';
import card9 from '@assets/images/onboarding/tierone-2020/novapike.png';
import pack from '@assets/images/onboarding/tierone-2020/onboarding.png';
import card7 from '@assets/images/onboarding/tierone-2020/papaquest.png';
import card10 from '@assets/images/onboarding/tierone-2020/rustyfern.png';
import card6 from '@assets/images/onboarding/tierone-2020/sundayraid.png';
import video from '@assets/images/packs/nuvra/2020/onboarding-tierone.mp4';
import type { TutorialScript } from '../script';

/**
 * The first pack gives card1 to card5, so progress is 5 / 11, shown as 45%. The spare copy is
 * inside the second pack itself: card6 comes first with `isNew: true` and again at the end with
 * `isNew: false`, so these two entries must keep their order. That pack adds four different cards,
 * and trading card6 for card10 makes 5 + 4 + 1 = 10, hence 10 / 11 before the market. card11
 * completes the collection and has to stay second in `market`; the other five there are cards that
 * the packs already gave.
 */
const script: TutorialScript = {
  flow: 'tierOne',
  pack,
  video,
  canSkipVideo: true,
  reward: pack,
  firstPack: [
    { image: card1, title: 'doctorloot', isNew: true },
    { image: card2, title: 'kiravolt', isNew: true },
    { image: card3, title: 'bigsalmon', isNew: true },
    { image: card4, title: 'hexandy', isNew: true },
    { image: card5, title: 'minibossmo', isNew: true },
  ],
  secondPack: [
    { image: card6, title: 'sundayraid', isNew: true },
    { image: card7, title: 'papaquest', isNew: true },
    { image: card8, title: 'jellybyte', isNew: true },
    { image: card9, title: 'novapike', isNew: true },
    { image: card6, title: 'sundayraid', isNew: false },
  ],
  spareCard: card6,
  tradedCard: card10,
  market: [card4, card11, card1, card5, card7, card3],
  progress: { afterFirstPack: 5 / 11, beforeMarket: 10 / 11 },
  texts: {
    welcome: { text: 'Welcome' },
    getStarted: {
      key: 'onboardingLabel_getYouStarted',
      text: 'Nuvra is all about collecting and trading cards, so let’s get you started.',
    },
    tapThePack: {
      key: 'onboardingLabel_tapThePack',
      text: 'Tap the free pack below to see what cards are waiting for you inside...',
    },
    newCard: { key: 'label_newCard', text: 'NEW CARD' },
    swipe: { key: 'label_swipeToViewCards', text: 'Swipe to view cards' },
    progress: {
      key: 'onboardingLabel_OnboardingCollectionProgress',
      text: 'ONBOARDING COLLECTION PROGRESS',
    },
    openAnother: {
      key: 'onboardingLabel_TapAPackToOpen',
      text: 'Tap the pack to open it and get more cards for your collection!',
    },
    goal: { key: 'onboardingLabel_FinishOnboardingCollection', text: 'Finish Onboarding Collection' },
    moreCards: {
      key: 'onboardingLabel_YouNeedFiveCards',
      text: 'You need 5 more cards to finish your collection!',
    },
    spareCard: { text: 'You got a spare card!' },
    tradeSpares: { text: 'You can trade your spares for cards you need.' },
    wantsToTrade: { text: 'It looks like another user wants to trade with you!' },
    viewTrade: { text: 'VIEW TRADE' },
    trading: { key: 'label_trading', text: 'Trading' },
    tapTheOffer: {
      key: 'onboardingLabel_someoneOfferedToTradeYourSpareCard',
      text: 'Someone offered to trade your spare card for a card you need — tap the trade to accept it!',
    },
    incoming: { key: 'label_incoming', text: 'INCOMING' },
    outgoing: { key: 'label_outgoing', text: 'OUTGOING' },
    itemsIn: { key: 'label_itemsIn', text: 'ITEMS IN' },
    itemsOut: { key: 'label_itemsOuts', text: 'ITEMS OUT' },
    hasSentOffer: { key: 'label_hasSentOffer', text: 'has sent an offer' },
    minuteAgo: { key: 'onboardingLabel_oneMinAgo', text: '1 minute ago' },
    almostThere: { key: 'onboardingLabel_AlmostThere', text: "You're almost there!" },
    checkTheMarket: {
      key: 'onboardingLabel_CheckTheMarket',
      text: "Let's check the market to see if we can find the last card you need...",
    },
    marketplace: { text: 'Marketplace' },
    tapTheCard: { text: 'There it is! Tap the\ncard to buy it!' },
    buy: { key: 'button_buy', text: 'BUY' },
    price: { text: 'PRICE ◢' },
    team: { text: 'TEAM' },
    player: { text: 'PLAYER' },
    type: { text: 'TYPE' },
    free: { text: 'FREE' },
    achievement: { text: 'ACHIEVEMENT' },
    reward: { text: 'REWARD' },
    freePacks: { text: 'Free Packs' },
    next: { text: 'NEXT' },
  },
  purchase: {
    title: { key: 'confirmPurchase', text: 'Confirm Purchase' },
    message: {
      key: 'youSureBuyCardMarketplaceFree',
      text: 'Are you sure you want to buy this card for free from the marketplace?',
    },
    button: { key: 'confirm', text: 'CONFIRM' },
  },
};

/**
 * Translation keys belong to this script alone, even where the English text equals that of the
 * streamers script: 'Trading' has the key `label_trading` here and `Trading` there. A changed text
 * or key therefore has to be considered for both scripts. Texts without a key, such as `welcome`,
 * are shown in English whatever the language.
 */
export default script;

/*
 * Builds a map from screen ids to the props with which these screens can be opened, filled with
 * records that a running local service returns. The requests run one after another, because later
 * paths contain ids from earlier answers: the user's id leads to cards, badges and rosters, a plan
 * to its requirements, a roster to its games. The records then go into a few shared prop objects
 * and finally into the map. A record that is absent rejects the whole call, so a caller gets
 * either the complete map or an error. The service therefore has to be running and seeded before
 * the call.
 */
import type {
  Achievement,
  CalendarEvent,
  Card,
  CardTemplate,
  Circuit,
  CraftingPlan,
  CraftingRequirement,
  CraftingSlotType,
  FundProduct,
  MarketListing,
  OwnUser,
  Pack,
  Player,
  SpinnerItem,
  Sticker,
  Trade,
  UltimateTeamRole,
  UltimateTeamRoster,
  User,
} from '@service/records';
import type { Badge, GameBreakdown } from '@/data/records';
import type { ScreenId, ScreenProps } from '@/navigation/types';
import type { LocalService } from '../helpers/LocalService';

/**
 * Fills the callback props that a screen normally gets from whatever opened it. Buttons wired to
 * these props can be pressed without any effect outside the screen.
 */
const doNothing = () => undefined;

/**
 * Narrows away `undefined` and stops early, before a screen is opened with a hole in its props.
 * Only `undefined` throws: `null`, 0 and an empty string are returned as they are. The message
 * doesn't name the record, so look at the stack trace to find which one is absent.
 */
function required<Value>(value: Value | undefined): Value {
  if (value === undefined) throw new Error('The local service lacks data for one of the screens');
  return value;
}

/**
 * Props for the screens that the end-to-end test for phones opens last. Don't add the videos of tutorials: they
 * continue to the next screen by themselves.
 */
export async function createScreenProps(service: LocalService) {
  /** `list` names the response's field that contains the list. Absent if the response itself is a list. */
  async function first<Item>(path: string, list?: string): Promise<Item> {
    // The intersection type allows both ways of reading the response, by index and by field name.
    // It is only a claim to the compiler. Nothing checks at run time which of the two shapes has
    // arrived.
    const response = await service.get<Item[] & Record<string, Item[]>>(path);
    // With `list` set to 'packs', this reads `response.packs[0]`; without `list`, as for
    // 'balance/fund-costs', it reads `response[0]`. An empty list gives `undefined` at index 0,
    // and `?.` does the same for a field that doesn't exist, so both cases end in the error from
    // `required`.
    return required((list ? response[list] : response)?.[0]);
  }

  // Has to come first, because the id is part of many paths below.
  const user = await service.get<OwnUser>('user/info');
  // The other user, for screens that show somebody else's profile, trades or rosters. The first
  // search result is taken, and it must have a `circuit`, or building the map fails at
  // RankUpAlert.
  const rival = await first<User>('users/search?username=rival');
  // Only the id of this card is used, to ask for the card itself in the next step.
  const ownedCard = await first<Card>(
    `cards/owned/users/${user.id}?categoryId=1&season=2022&page=1`,
    'cards',
  );
  // The single card is typed with its `cardTemplate`, which many screens below need, so the entry
  // from the list isn't enough.
  const card = await service.get<Card & { cardTemplate: CardTemplate }>(`cards/${ownedCard.id}`);
  // Needs a user who has at least one card on the market. Only the listing's card is used, for the
  // dialog that edits a listing.
  const listing = await first<MarketListing>(
    `market/listed/users/${user.id}?categoryId=1&type=card&page=1`,
    'market',
  );
  // Comes from the user's showcase, so at least one sticker must be on display there.
  const sticker = await first<Sticker>(`showcase/${user.id}/all`, 'stickers');
  // The pack's own id and its template serve different screens: PackStack takes the id of an owned
  // pack, while FreePacks and ConfirmBuyPack take the template.
  const { packTemplate, id: packId } = await first<Pack>('packs/user?categoryId=1&page=1', 'packs');
  const plan = await first<CraftingPlan>('crafting/plans?categoryId=1', 'plans');
  // Asked for by the id of `plan`, so that the crafting screens get a plan and a requirement that
  // belong together. A plan with id 1 leads to `crafting/plans/1/requirements`.
  const requirement = await first<CraftingRequirement>(
    `crafting/plans/${plan.id}/requirements`,
    'requirements',
  );
  const slotType = await first<CraftingSlotType>('crafting/slot-types?categoryId=1', 'types');
  // This response is itself a list, as is the one for the roles below, so no field name is passed.
  const fundProduct = await first<FundProduct>('balance/fund-costs');
  const achievement = await first<Achievement>(`achievements/${user.id}/user?categoryId=1`, 'achievements');
  const now = new Date();
  // `getMonth` counts from 0, so March is 2 and needs the 1 added to become 3. The month isn't
  // padded with a zero, and both parts follow the time zone of the machine that runs the test.
  const month = `${now.getFullYear()}/${now.getMonth() + 1}`;
  // The path depends on today's date, so the service must have an event in whichever month the
  // test runs. Besides the article, the event lends its start and end to the crafting slot of
  // ConfirmBoostSlot.
  const event = await first<CalendarEvent>(`calendar/${month}?categoryId=1`, 'events');
  const badge = await first<Badge>(`users/user/${user.id}/badges?categoryId=1&season=2022`, 'badges');
  // Serves both FreeSpin, which takes a single prize, and SpinnerPrize, which takes a list of
  // them.
  const prize = await first<SpinnerItem>('spinner?categoryId=1', 'items');
  // Needs at least one stage: SelectPVECircuitStage gets `stages[0]`, and an empty list makes
  // building the map fail.
  const circuit = await first<Circuit>('ultimate-team/circuits?categoryId=1', 'circuits');
  // Used for the roster screens and also for the next request but two, which asks for games of
  // this very roster. It must therefore be one that has already played.
  const roster = await first<UltimateTeamRoster>(
    `ultimate-team/rosters?categoryId=1&userId=${user.id}`,
    'rosters',
  );
  const role = await first<UltimateTeamRole>('players/roles?categoryId=1');
  const player = await first<Player>('players?categoryId=1&page=1', 'players');
  // Restricted to one roster and one user. If the first roster has no games, the call fails here
  // even though other rosters may have some.
  const breakdown = await first<GameBreakdown>(
    `ultimate-team/pve/games?categoryId=1&rosterId=${roster.id}&userId=${user.id}&page=1`,
    'games',
  );
  const { trades } = await service.get<{ trades: Trade[] }>('trade?page=1&status=open');
  // ViewTransferRequest is for trades with a `transfer`, so ordinary offers are passed over. Only
  // the first page of open trades is searched: a request on a later page counts as absent and
  // throws.
  const request = required(trades.find(({ transfer }) => transfer));

  const { id: cardId, cardTemplate: template } = card;
  // `as const` keeps the type of 'card' from widening to `string`, which a prop that accepts only
  // certain words would reject. The object serves two screens as it is and is spread into
  // SelectCardStack.
  const stack = { type: 'card', templateId: template.id } as const;
  const { id: stickerId, stickerTemplateId } = sticker;
  // The three PackContent screens of the onboarding share this and open with an empty list of
  // cards.
  const deck = { cards: [], onFinishHandler: doNothing };
  // Common to the screens for choosing what goes into a trade. Some take it unchanged, others
  // spread it and add their own props, such as `type` or `collectionId`.
  const offer = { direction: 'out', backToTrade: doNothing, createTradeScreenId: '' } as const;
  // Common to the three screens that fill a place in a roster. The season is a string here, not a
  // number.
  const slot = { rosterData: { editorId: '', roster, role }, season: '2022' };

  // The mapped type checks each entry against the props of its own screen, so a wrong or absent
  // prop is a compile error. The `?` makes the ids themselves optional: a new screen that isn't
  // listed here goes unnoticed by the compiler. The calls of `required` inside the literal run
  // while it is being built, so they too can reject the whole call.
  const screens: { [Id in ScreenId]?: ScreenProps[Id] } = {
    'nuvra.auth.TwoFactorLogin': { email: '', password: '' },
    'nuvra.auth.onboarding.confirmEmail': {},
    'nuvra.auth.onboarding.csgo.CsgoBattleMatchup': {},
    'nuvra.auth.onboarding.csgo.CsgoMatchResults': {},
    'nuvra.auth.onboarding.csgo.CsgoOpenPack': {},
    'nuvra.auth.onboarding.csgo.CsgoPackContent': deck,
    'nuvra.auth.onboarding.csgo.CsgoRoster': {},
    'nuvra.auth.onboarding.csgo.CsgoSummary': {},
    'nuvra.auth.onboarding.csgo.CsgoWatchGame': {},
    'nuvra.auth.onboarding.onboardingPassword': { username: '' },
    'nuvra.auth.onboarding.onboardingSignup': {},
    'nuvra.auth.onboarding.privacyPolicy': {},
    'nuvra.auth.onboarding.streamers.StreamersAnotherPack': {},
    'nuvra.auth.onboarding.streamers.StreamersCollectionProgress': {},
    'nuvra.auth.onboarding.streamers.StreamersMarketplace': {},
    'nuvra.auth.onboarding.streamers.StreamersOpenPack': {},
    'nuvra.auth.onboarding.streamers.StreamersPackContent': deck,
    'nuvra.auth.onboarding.streamers.StreamersTrading': {},
    'nuvra.auth.onboarding.streamers.StreamersTradingAccept': {},
    'nuvra.auth.onboarding.success': {},
    'nuvra.auth.onboarding.termsAndConditions': {},
    'nuvra.auth.onboarding.tierOne.TierOneAnotherPack': {},
    'nuvra.auth.onboarding.tierOne.TierOneCollectionProgress': {},
    'nuvra.auth.onboarding.tierOne.TierOneMarketplace': {},
    'nuvra.auth.onboarding.tierOne.TierOneOpenPack': {},
    'nuvra.auth.onboarding.tierOne.TierOnePackContent': deck,
    'nuvra.auth.onboarding.tierOne.TierOneTrading': {},
    'nuvra.auth.onboarding.tierOne.TierOneTradingAccept': {},
    'nuvra.auth.screens.update': {},
    'nuvra.blockchain.screens.TokenizeModal': { card },
    'nuvra.blockchain.screens.WalletSend': { handleConfirm: doNothing },
    'nuvra.blockchain.screens.WalletTake': { handleConfirm: doNothing },
    'nuvra.collection.screens.CardActionPanel': { cardId },
    'nuvra.collection.screens.CardStack': stack,
    'nuvra.collection.screens.PackStack': { iDs: [packId], direction: 'out' },
    'nuvra.collection.screens.PhysicalLeaderboard': {},
    'nuvra.collection.screens.SelectCollection': offer,
    'nuvra.collection.screens.ViewCard': { cardId },
    'nuvra.collection.screens.ViewCardInfo': { cardId },
    'nuvra.collection.screens.ViewCollection': { collectionId: 1 },
    'nuvra.collection.screens.ViewCollectionPlayers': { collectionId: 1 },
    'nuvra.collection.screens.ViewGhostCard': stack,
    'nuvra.collection.screens.ViewSticker': { stickerId, stickerTemplateId },
    'nuvra.collection.screens.ViewStickerInfo': { stickerId, stickerTemplateId, type: 'sticker' },
    'nuvra.collection.screens.ViewTeamCollection': {
      collectionId: 1,
      playerId: required(template.player).playerId,
    },
    'nuvra.collection.screens.newCollectionSet': { type: 'Core' },
    'nuvra.collection.screens.trade.SelectCollectionSet': { ...offer, type: 'Core' },
    'nuvra.crafting.screens.CraftPlanIncomplete': {},
    'nuvra.crafting.screens.CraftSelectItems': { plan, requirement, templateId: template.id },
    'nuvra.crafting.screens.CraftSelectTemplate': { plan, requirement },
    'nuvra.funds.screens.CreatorCodes': {},
    'nuvra.funds.screens.FreePacks': { packTemplateIds: [packTemplate.id], packTemplates: [packTemplate] },
    'nuvra.funds.screens.FreeSpin': { prize },
    'nuvra.game.screens.chat': {},
    'nuvra.home.screens.NotificationPopUp': {},
    'nuvra.nav.screens.AlertsDrawer': {},
    'nuvra.nav.screens.Category': {},
    'nuvra.nav.screens.ChangePassword': {},
    'nuvra.nav.screens.Following': {},
    'nuvra.nav.screens.Notifications': {},
    'nuvra.nav.screens.NuvraShopWebView': {},
    'nuvra.nav.screens.PhoneVerificationSuccess': {},
    'nuvra.nav.screens.PrivacyPolicy': {},
    'nuvra.nav.screens.ReferAFriend': { getReferralsUser: doNothing },
    'nuvra.nav.screens.ScanQRCode': {},
    'nuvra.nav.screens.SelectLanguage': { handleClose: doNothing },
    'nuvra.nav.screens.SelectSeason': {},
    'nuvra.nav.screens.TermsAndConditions': {},
    'nuvra.nav.screens.Transactions': {},
    'nuvra.nav.screens.TwoFactorAuthentication': {},
    'nuvra.nav.screens.TwoFactorAuthenticationSuccess': {},
    'nuvra.packs.screens.ConfirmBuyPack': { packTemplate, amount: 1, openAfterBuying: false },
    'nuvra.packs.screens.ConfirmRedeemItem': { card },
    'nuvra.packs.screens.RequestResetPassword': { loginComponentId: '' },
    'nuvra.packs.screens.ResetPassword': { email: '', loginComponentId: '' },
    'nuvra.profile.screens.Home': {},
    'nuvra.profile.screens.UserBadge': { badges: [badge] },
    'nuvra.profile.screens.UserBadges': { userId: user.id },
    'nuvra.profile.screens.UserProfile': { userId: rival.id },
    'nuvra.profile.screens.ViewShowcaseItem': { item: card, template },
    'nuvra.screens.Auth.SupportWebView': {},
    'nuvra.screens.Auth.TwitchWebView': { url: service.url },
    'nuvra.screens.Auth.ZuqWebView': { url: service.url },
    'nuvra.screens.Home.Article': { item: { ...event, eventType: 'start' } },
    'nuvra.screens.Home.ContentCalendar': {},
    'nuvra.screens.Home.SpinnerPrize': { rewardsCollection: [prize] },
    'nuvra.screens.achievements.Claim': { item: achievement },
    'nuvra.screens.auth.onboarding.OnboardingCategory': {},
    'nuvra.screens.collection.ConfirmShowcaseList': { isCardInShowcase: false, type: 'card', cardId },
    'nuvra.screens.collection.ConfirmUpgradeCard': { cardId },
    'nuvra.screens.collection.UpgradeCardAnimation': { cardId, level: 2 },
    'nuvra.screens.crafting.ConfirmBoostSlot': { slot: { id: 1, start: event.start, end: event.end, plan } },
    'nuvra.screens.crafting.ConfirmBuySlot': { slotType },
    'nuvra.screens.crafting.ConfirmCraftPlan': { plan, entityIdsByRequirement: {}, rootComponentId: '' },
    'nuvra.screens.crafting.ConfirmInsufficientDupes': { onConfirm: doNothing },
    'nuvra.screens.crafting.ConfirmSelectReq': {
      message: '',
      requirementId: requirement.id,
      templateId: template.id,
      itemId: cardId,
    },
    'nuvra.screens.crafting.IncompleteReqsModal': {},
    'nuvra.screens.dev.cardBacks': {},
    'nuvra.screens.dev.itemStates': {},
    'nuvra.screens.dev.kit': {},
    'nuvra.screens.dev.pictureBook': {},
    'nuvra.screens.dev.previewSvgCards': {},
    'nuvra.screens.fullscreen.home': { data: { title: 'News', subtitle: '' } },
    'nuvra.screens.funds.ConfirmBuyFundProduct': { fundProduct },
    'nuvra.screens.game.ConfirmOpenBattle': { rosterId: roster.id, bannedMapIds: [], rootComponentId: '' },
    'nuvra.screens.game.GameAchievements': {},
    'nuvra.screens.game.MatchBreakdown': { breakdown, skipGame: doNothing, startGame: doNothing },
    'nuvra.screens.game.PVELeaderboard': { type: 'pve' },
    'nuvra.screens.game.PVELeaderboardRewards': {},
    'nuvra.screens.game.PVPLeaderboard': { type: 'pvp' },
    'nuvra.screens.game.SelectPVECircuit': { circuitSource: circuit },
    'nuvra.screens.game.SelectPVECircuitStage': { circuit, stage: required(circuit.stages[0]) },
    'nuvra.screens.game.RankUpAlert': { circuit: required(rival.circuit) },
    'nuvra.screens.market.ConfirmSendChallenge': {
      enemyPlayer: rival,
      challengePayload: { userId: rival.id, rosterId: roster.id, enemyRosterId: 2, bannedMapIds: [1, 2] },
      rootComponentId: '',
    },
    'nuvra.screens.market.ConfirmAcceptTrade': { acceptTrade: doNothing },
    'nuvra.screens.market.ConfirmDeclineTrade': { declineTrade: doNothing },
    'nuvra.screens.market.ConfirmWithdrawTrade': { withdrawTrade: doNothing },
    'nuvra.screens.market.ConfirmListing': { price: '1', itemKey: '', listItem: doNothing },
    'nuvra.screens.market.ConfirmMarketPurchase': { marketId: 1, price: 1, item: { card } },
    'nuvra.screens.market.editItemModal': { card: listing.card },
    'nuvra.screens.market.sellItemModal': { card },
    'nuvra.screens.market.home': {},
    'nuvra.screens.market.incoming': {},
    'nuvra.screens.market.offers': {},
    'nuvra.screens.market.outgoing': {},
    'nuvra.screens.market.buy': {},
    'nuvra.screens.market.sell': {},
    'nuvra.screens.nav.ConfirmDeleteAccountRequest': {},
    'nuvra.screens.profile.UserMarketListings': { userId: rival.id, username: rival.username },
    'nuvra.screens.rosters.ConfirmCreateRoster': { rootComponentId: '' },
    'nuvra.screens.rosters.ConfirmDeleteRoster': { roster },
    'nuvra.screens.rosters.ConfirmSelectRosterHighRating': { onConfirm: doNothing },
    'nuvra.screens.rosters.ConfirmUpgradeRosterCard': { card, cost: { costType: 'silvercoins', price: 1 } },
    'nuvra.screens.rosters.RosterMatchHistory': { roster },
    'nuvra.screens.rosters.SelectEnemyRoster': { enemyUser: rival, onConfirm: doNothing },
    'nuvra.screens.rosters.SelectRosterCard': { ...slot, template },
    'nuvra.screens.rosters.SelectRosterPlayer': slot,
    'nuvra.screens.rosters.SelectRosterTemplate': { ...slot, player, role },
    'nuvra.screens.rosters.UpdateRosterDialog': { roster },
    'nuvra.screens.rosters.UpgradeCardInfo': {},
    'nuvra.screens.rosters.UpgradeRosterCards': { rosterId: roster.id },
    'nuvra.screens.trades.mytrades': {},
    'nuvra.trade.screens.CreateTrade': { otherUser: rival },
    'nuvra.trade.screens.SelectCard': { ...offer, collectionId: 1 },
    'nuvra.trade.screens.SelectCardStack': {
      ...offer,
      ...stack,
      collectionId: 1,
      template,
      cardIds: [cardId],
      userId: user.id,
    },
    'nuvra.trade.screens.SelectCategory': offer,
    'nuvra.trade.screens.SelectPack': offer,
    'nuvra.trade.screens.ViewTransferRequest': { tradeId: request.id, direction: 'in' },
    'nuvra.trade.screens.chat': {},
  };
  // `Object.entries` yields these keys in the order in which they are written above, so moving an
  // entry changes when its screen is visited. Several entries hold the same object, for example
  // `roster`, so changing one entry's props in place would change those of others.
  return screens;
}

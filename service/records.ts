/**
 * Types of all records that this service sends. It sends more than the app relies on, so the types below are stricter
 * than the app's. They list only the fields that differ.
 *
 * - A field that contains one of these records must be listed too, or it keeps the app's looser type.
 * - If a field of a `Required` record may be missing, exclude it with `Omit` and list it, as in `AppSettings`.
 */
import type * as App from '@/data/records';

export type * from '@/data/records';

// Users

export interface UserCircuitRank extends Required<App.UserCircuitRank> {}

export interface User extends App.User {
  group: number;
  /** Two-letter code. */
  country?: string;
  circuit: UserCircuitRank;
}

export interface OwnUser extends App.OwnUser {
  group: number;
  circuit: UserCircuitRank;
  locale: string;
  packPublic: boolean;
}

export interface LoginResponse extends App.LoginResponse {
  user: OwnUser;
}

export interface Transaction extends App.Transaction {
  description: string;
}

// What cards and stickers show

export interface PlayerFrame extends App.PlayerFrame {
  /** The same as `id`. */
  playerId: number;
  name: string;
  /** In whole US dollars. */
  maxSalary?: number;
  image: string;
  videos: App.Video[];
}

export interface StreamerFrame extends App.StreamerFrame {
  videos: App.Video[];
}

export interface InsertFrame extends App.InsertFrame {
  dateStart: string;
  properties: Record<string, unknown>;
}

export interface Player extends App.Player {
  playerFrames: (Pick<
    PlayerFrame,
    'id' | 'handle' | 'active' | 'country' | 'dateStart' | 'frameType' | 'images'
  > & { playerRoleId: number; teamId: number })[];
}

export interface Treatment extends App.Treatment {
  categoryId: number;
  season: string;
  videos: App.Video[];
}

// Card, sticker and pack templates

export interface PlayerRole extends App.PlayerRole {
  name: string;
}

export interface BlastStats extends Required<App.BlastStats> {}

export interface CardTemplateLevels extends Required<App.CardTemplateLevels> {}

export interface CardTemplate extends App.CardTemplate {
  treatment: Treatment;
  season: App.Season;
  /** The app reads `rarity`, `cardRarity` and `card_rarity`. All three have the same value. */
  cardRarity: string;
  card_rarity: string;
  limitedEdition: boolean;
  models?: Required<App.CardTemplate['models']>;
  level?: CardTemplateLevels;
  player?: PlayerFrame;
  streamer?: StreamerFrame;
  insert?: InsertFrame;
  playerRole?: PlayerRole;
  blastStats?: BlastStats;
}

export interface StickerTemplate extends App.StickerTemplate {
  rarity: string;
  images: App.Image[];
  treatment?: Treatment;
  player?: PlayerFrame;
  streamer?: StreamerFrame;
  game?: App.GameFrame;
}

export interface PackTemplate extends App.PackTemplate {
  cost: number;
  saleCost: number;
  starter: boolean;
  limited: boolean;
  legacy: boolean;
  treatmentsChance: App.TreatmentChance[];
  treatment?: Treatment;
}

// Items

export interface AppliedSticker extends App.AppliedSticker {
  stickerTemplate: StickerTemplate;
}

export interface SteamCSGOSkin extends Required<App.SteamCSGOSkin> {}

export interface RelicCSGOItem extends App.RelicCSGOItem {
  relicId: number;
  csgoSkin: SteamCSGOSkin;
}

export interface RelicTypeCSGO extends App.RelicTypeCSGO {
  csgoItem: RelicCSGOItem;
}

export interface Relic extends App.Relic {
  csgo: RelicTypeCSGO;
}

export interface Card extends App.Card {
  cardTemplate?: CardTemplate;
  active: boolean;
  relic?: Relic;
  stickers?: AppliedSticker[];
  /** In the order in which the app shows it. */
  history: App.CardHistoryEntry[];
  isGhost: boolean;
  ethTransactions?: unknown[];
}

export interface Sticker extends App.Sticker {
  /** Absent if no one owns the sticker. */
  userId?: number;
  stickerTemplate: StickerTemplate;
  rating: number;
  /** Whether this is the user's first copy of the sticker. Only sent when a pack brings a sticker. */
  isNewStickerTemplate?: boolean;
}

export interface Pack extends App.Pack {
  packTemplateId: number;
  packTemplate: PackTemplate;
  isMarketList?: boolean;
  /** Id of the listing. Only present while the pack is on the market. */
  marketId?: number;
}

export interface PackContents {
  cards: Card[];
  stickers: Sticker[];
}

export interface QRCodeResult extends App.QRCodeResult {
  card: Card;
  cardTemplate: CardTemplate;
}

// Collections and profiles

export interface UserCollection extends Required<App.UserCollection> {}

export interface LeaderboardListEntry extends Required<App.LeaderboardListEntry> {
  user: User;
}

export interface UserWithFollowers extends App.UserWithFollowers {
  user: User & { country: string };
  followers: App.UserWithFollowers['followers'] & {
    /** Id of `user`. Only present if they follow the requesting user. */
    followedBackByUserId?: number;
  };
}

export interface Showcase extends App.Showcase {
  cards: Card[];
  stickers: Sticker[];
}

// The market and trades

/** Sent wherever the app expects a `MarketListing` or an `OwnMarketListing`. */
export interface MarketListing extends Omit<App.OwnMarketListing, 'minOffer'> {
  /** Null if the seller accepts no offers. */
  minOffer: number | null;
  /** The seller. */
  user?: User;
  card?: Card;
  sticker?: Sticker;
  pack?: Pack;
}

export interface UserListingsPage extends Omit<App.UserListingsPage, 'market'> {
  market: MarketListing[];
}

export interface MarketTemplateListing extends App.MarketTemplateListing {
  cardTemplate?: CardTemplate;
  stickerTemplate?: StickerTemplate;
  packTemplate?: PackTemplate;
}

export interface MarketCounterOffer extends App.MarketCounterOffer {
  fromUser: User;
  toUser: User;
  market: {
    entityType: App.MarketItemType;
    card?: Card;
    sticker?: Sticker;
    pack?: Pack;
    cardTemplate?: CardTemplate;
    stickerTemplate?: StickerTemplate;
    packTemplate?: PackTemplate;
  };
}

export interface PriceHistory extends App.PriceHistory {
  hourly: { statValue: number }[];
}

export interface TradeParty extends App.TradeParty {
  group: number;
  cards: Card[];
  stickers: Sticker[];
  packs: Pack[];
}

export interface Trade extends App.Trade {
  user1: TradeParty;
  user2: TradeParty;
}

export interface TradesPage extends App.TradesPage {
  trades: Trade[];
}

export interface ChatMessage extends Required<App.ChatMessage> {
  user: Pick<User, 'id' | 'username' | 'avatar' | 'group'>;
}

// Crafting

export interface CraftingRequirement extends App.CraftingRequirement {
  theme?: { images: App.Image[]; treatment: { season: string; name: string } };
}

export interface CraftingPlan extends Required<App.CraftingPlan> {
  requirements: CraftingRequirement[];
  theme?: App.CraftedPlan['theme'];
}

export interface CraftingSlot extends App.CraftingSlot {
  plan: CraftingPlan;
  slotType?: App.CraftingSlotType;
}

export interface RequirementUserCounts {
  cardTemplatesByCollection: { cardTemplates: (CardTemplate & { userCount: number })[] }[];
  stickerTemplatesByCollection: { stickerTemplates: (StickerTemplate & { userCount: number })[] }[];
}

// The game

export interface UltimateTeamRoster extends Required<App.UltimateTeamRoster> {
  cards: RosterCard[];
  stats: Required<App.UltimateTeamRoster['stats']>;
}

export interface RosterCard extends App.RosterCard {
  card: Card;
}

export interface StageRoster extends Required<App.StageRoster> {}

export interface StageRosterProgress extends Required<App.StageRosterProgress> {}

export interface CircuitStage extends App.CircuitStage {
  rosters: StageRoster[];
  rosterProgress: StageRosterProgress[];
}

export interface Circuit extends App.Circuit {
  end: string;
  stages: CircuitStage[];
}

/** `start` and `end` only matter for the team of the week. */
export interface PveRoster extends Required<App.TeamOfTheWeekRoster> {
  cards: { card: Card }[];
}

export interface GameSide extends App.GameSide {
  username: string;
  points: number;
  roster: Required<App.GameSide['roster']> & { cards: { card: Card }[] };
}

export interface GameBreakdown extends App.GameBreakdown {
  user1: GameSide;
  user2: GameSide;
}

export interface Challenge extends App.Challenge {
  user1: User;
  user2?: User;
  user1BannedMapIds: number[];
  user2BannedMapIds: number[];
}

export interface GameLeaderboardEntry extends App.GameLeaderboardEntry {
  user: User;
}

export interface LeaderboardReward extends App.LeaderboardReward {
  deruduvi: number;
  silvercoins: number;
}

// Home and quests

export interface AchievementRewards extends Required<App.AchievementRewards> {
  pack_templates: { id: number; quantity: number }[];
  card_templates: { id: number; quantity: number }[];
}

export interface AchievementProgress extends App.AchievementProgress {
  rewards: AchievementRewards;
}

export interface Achievement extends App.Achievement {
  progress: AchievementProgress;
}

export interface UserAchievements extends Required<App.UserAchievements> {
  achievements: Achievement[];
  daily: Achievement[];
  weekly: Achievement[];
}

export interface CalendarEvent extends Required<App.CalendarEvent> {
  id: number;
  properties: { pack_template_ids: number[]; [name: string]: unknown };
}

export interface MonthCalendar extends App.MonthCalendar {
  events: CalendarEvent[];
}

export interface SpinnerItem extends Required<App.SpinnerItem> {}

export interface SpinnerDetails extends Required<App.SpinnerDetails> {
  items: SpinnerItem[];
}

export interface SpinnerUserState extends Required<App.SpinnerUserState> {}

export interface ActivityAlert extends Required<App.ActivityAlert> {
  id: number;
  data: Record<string, unknown>;
}

export interface AlertsPage extends App.AlertsPage {
  alerts: ActivityAlert[];
}

export interface LiveEventPayloads extends App.LiveEventPayloads {
  alert: ActivityAlert[];
  achievement: Achievement[];
}

export interface AppSettings extends Required<Omit<App.AppSettings, 'onboarding'>> {
  seasons: string[];
  onboarding?: Required<App.AppSettings['onboarding']>;
  spinner: { purchaseSpin: number; interval: number };
}

// The store

export interface IapProduct extends Required<App.IapProduct> {
  /** Both are 0 for a bundle. */
  properties: { usd: number; silvercoins: number };
}

export interface Creator extends Required<App.Creator> {}

export interface IapProducts {
  funds: IapProduct[];
  bundles: IapProduct[];
  streamers: Creator[];
}

export interface FundProduct extends App.FundProduct {
  images: App.Image[];
}

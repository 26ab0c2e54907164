import type * as App from '@/data/records';
import type { records } from '.';

/** None of this runs. It only compiles if the types in `src/data/records/` require nothing that isn't promised. */
type Records = typeof records;

/** The TypeScript type of a promised value. */
type ValueOf<S> = S extends 'number'
  ? number
  : S extends 'boolean'
    ? boolean
    : S extends 'amount'
      ? number | string
      : S extends 'text' | 'any'
        ? // biome-ignore lint/suspicious/noExplicitAny: the app's type may list the possible texts
          any
        : S extends `${infer Certain}|null`
          ? ValueOf<Certain> | undefined
          : S extends keyof Records
            ? ValueOf<Records[S]>
            : S extends readonly [infer Entry, ...unknown[]]
              ? ValueOf<Entry>[]
              : S extends { readonly '*': infer Entry }
                ? Record<string, ValueOf<Entry>>
                : Fields<S>;

type Fields<S> = {
  [Name in keyof S as Name extends `${string}?` ? never : Name]: ValueOf<S[Name]>;
} & {
  [Name in keyof S as Name extends `${infer Bare}?` ? Bare : never]?: ValueOf<S[Name]>;
};

type Promised<Name extends keyof Records> = ValueOf<Records[Name]>;

type Accepts<Type, PromisedType extends Type> = [Type, PromisedType];

export type Checked = {
  Achievement: Accepts<App.Achievement, Promised<'Achievement'>>;
  ActivityAlert: Accepts<App.ActivityAlert, Promised<'ActivityAlert'>>;
  AppSettings: Accepts<App.AppSettings, Promised<'AppSettings'>>;
  AppliedSticker: Accepts<App.AppliedSticker, Promised<'AppliedSticker'>>;
  Badge: Accepts<App.Badge, Promised<'Badge'>>;
  CalendarEvent: Accepts<App.CalendarEvent, Promised<'CalendarEvent'>>;
  Card: Accepts<App.Card, Promised<'Card'>>;
  CardHistoryEntry: Accepts<App.CardHistoryEntry, Promised<'CardHistoryEntry'>>;
  CardTemplate: Accepts<App.CardTemplate, Promised<'CardTemplate'>>;
  Category: Accepts<App.Category, Promised<'Category'>>;
  Challenge: Accepts<App.Challenge, Promised<'Challenge'>>;
  ChatMessage: Accepts<App.ChatMessage, Promised<'ChatMessage'>>;
  Circuit: Accepts<App.Circuit, Promised<'Circuit'>>;
  Collection: Accepts<App.Collection, Promised<'Collection'>>;
  CraftedPlan: Accepts<App.CraftedPlan, Promised<'CraftedPlan'>>;
  CraftingPlan: Accepts<App.CraftingPlan, Promised<'CraftingPlan'>>;
  CraftingSlot: Accepts<App.CraftingSlot, Promised<'CraftingSlot'>>;
  CraftingSlotType: Accepts<App.CraftingSlotType, Promised<'CraftingSlotType'>>;
  Creator: Accepts<App.Creator, Promised<'Creator'>>;
  FundProduct: Accepts<App.FundProduct, Promised<'FundProduct'>>;
  Funds: Accepts<App.Funds, Promised<'Funds'>>;
  GameBreakdown: Accepts<App.GameBreakdown, Promised<'PveGameBreakdown'>>;
  GameLeaderboardEntry: Accepts<App.GameLeaderboardEntry, Promised<'GameLeaderboardEntry'>>;
  GameMap: Accepts<App.GameMap, Promised<'GameMap'>>;
  IapProduct: Accepts<App.IapProduct, Promised<'IapProduct'>>;
  Image: Accepts<App.Image, Promised<'Image'>>;
  LeaderboardListEntry: Accepts<App.LeaderboardListEntry, Promised<'LeaderboardListEntry'>>;
  LeaderboardReward: Accepts<App.LeaderboardReward, Promised<'LeaderboardReward'>>;
  ListedGame: Accepts<App.ListedGame, Promised<'ListedPveGame'>>;
  LiveAlert: Accepts<App.LiveAlert, Promised<'LiveAlert'>>;
  LoginResponse: Accepts<App.LoginResponse, Promised<'LoginResponse'>>;
  MarketCounterOffer: Accepts<App.MarketCounterOffer, Promised<'MarketCounterOffer'>>;
  MarketListing: Accepts<App.MarketListing, Promised<'MarketListing'>>;
  MarketTemplateListing: Accepts<App.MarketTemplateListing, Promised<'MarketTemplateListing'>>;
  NewCard: Accepts<App.NewCard, Promised<'NewCard'>>;
  NewSticker: Accepts<App.NewSticker, Promised<'NewSticker'>>;
  OwnMarketListing: Accepts<App.OwnMarketListing, Promised<'OwnMarketListing'>>;
  OwnUser: Accepts<App.OwnUser, Promised<'OwnUser'>>;
  OwnedCardIds: Accepts<App.OwnedCardIds, Promised<'OwnedCardIds'>>;
  OwnedStickerIds: Accepts<App.OwnedStickerIds, Promised<'OwnedStickerIds'>>;
  Pack: Accepts<App.Pack, Promised<'Pack'>>;
  PackContents: Accepts<App.PackContents, Promised<'PackContents'>>;
  PackTemplate: Accepts<App.PackTemplate, Promised<'PackTemplate'>>;
  Player: Accepts<App.Player, Promised<'Player'>>;
  PlayerSummary: Accepts<App.PlayerSummary, Promised<'PlayerSummary'>>;
  ProfileUser: Accepts<App.ProfileUser, Promised<'ProfileUser'>>;
  PveRoster: Accepts<App.PveRoster, Promised<'PveRoster'>>;
  QRCodeResult: Accepts<App.QRCodeResult, Promised<'QRCodeResult'>>;
  RankedUser: Accepts<App.RankedUser, Promised<'RankedUser'>>;
  ReferralsSummary: Accepts<App.ReferralsSummary, Promised<'ReferralsSummary'>>;
  Relic: Accepts<App.Relic, Promised<'Relic'>>;
  RequirementUserCounts: Accepts<App.RequirementUserCounts, Promised<'RequirementUserCounts'>>;
  Season: Accepts<App.Season, Promised<'Season'>>;
  Showcase: Accepts<App.Showcase, Promised<'Showcase'>>;
  SpinHistory: Accepts<App.SpinHistory, Promised<'SpinHistory'>>;
  SpinPrize: Accepts<App.SpinPrize, Promised<'SpinPrize'>>;
  SpinnerDetails: Accepts<App.SpinnerDetails, Promised<'SpinnerDetails'>>;
  SpinnerUserState: Accepts<App.SpinnerUserState, Promised<'SpinnerUserState'>>;
  Sticker: Accepts<App.Sticker, Promised<'Sticker'>>;
  StickerTemplate: Accepts<App.StickerTemplate, Promised<'StickerTemplate'>>;
  Streamer: Accepts<App.Streamer, Promised<'Streamer'>>;
  Team: Accepts<App.Team, Promised<'Team'>>;
  TeamOfTheWeekRoster: Accepts<App.TeamOfTheWeekRoster, Promised<'TeamOfTheWeekRoster'>>;
  Trade: Accepts<App.Trade, Promised<'Trade'>>;
  Transaction: Accepts<App.Transaction, Promised<'Transaction'>>;
  Treatment: Accepts<App.Treatment, Promised<'Treatment'>>;
  TwoFactorSetup: Accepts<App.TwoFactorSetup, Promised<'TwoFactorSetup'>>;
  UTPlayer: Accepts<App.UTPlayer, Promised<'UTPlayer'>>;
  UltimateTeamRole: Accepts<App.UltimateTeamRole, Promised<'UltimateTeamRole'>>;
  UltimateTeamRoster: Accepts<App.UltimateTeamRoster, Promised<'UltimateTeamRoster'>>;
  User: Accepts<App.User, Promised<'User'>>;
  UserAchievements: Accepts<App.UserAchievements, Promised<'UserAchievements'>>;
  UserCollection: Accepts<App.UserCollection, Promised<'UserCollection'>>;
  UserWithFollowers: Accepts<App.UserWithFollowers, Promised<'UserWithFollowers'>>;
};

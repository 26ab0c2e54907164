import type * as App from '@/data/records';
import type { records } from '.';

/**
 * Holds the app's record types to what is promised. Nothing here runs: it compiles only while no type relies on a
 * field that nobody promises, takes one for certain that may be absent, or one for a number that may come as a text.
 */
type Records = typeof records;

/** The value of a shape, as strict as it can be. Which words a text can be isn't promised as data. */
type ValueOf<S> = S extends 'number'
  ? number
  : S extends 'boolean'
    ? boolean
    : S extends 'amount'
      ? number | string
      : S extends 'text' | 'any'
        ? // biome-ignore lint/suspicious/noExplicitAny: whatever the app takes it for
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

type Relies<Type, Known extends Type> = [Type, Known];

export type Checked = {
  Achievement: Relies<App.Achievement, Promised<'Achievement'>>;
  ActivityAlert: Relies<App.ActivityAlert, Promised<'ActivityAlert'>>;
  AppSettings: Relies<App.AppSettings, Promised<'AppSettings'>>;
  AppliedSticker: Relies<App.AppliedSticker, Promised<'AppliedSticker'>>;
  Badge: Relies<App.Badge, Promised<'Badge'>>;
  CalendarEvent: Relies<App.CalendarEvent, Promised<'CalendarEvent'>>;
  Card: Relies<App.Card, Promised<'Card'>>;
  CardHistoryEntry: Relies<App.CardHistoryEntry, Promised<'CardHistoryEntry'>>;
  CardTemplate: Relies<App.CardTemplate, Promised<'CardTemplate'>>;
  Category: Relies<App.Category, Promised<'Category'>>;
  Challenge: Relies<App.Challenge, Promised<'Challenge'>>;
  ChatMessage: Relies<App.ChatMessage, Promised<'ChatMessage'>>;
  Circuit: Relies<App.Circuit, Promised<'Circuit'>>;
  Collection: Relies<App.Collection, Promised<'Collection'>>;
  CraftedPlan: Relies<App.CraftedPlan, Promised<'CraftedPlan'>>;
  CraftingPlan: Relies<App.CraftingPlan, Promised<'CraftingPlan'>>;
  CraftingSlot: Relies<App.CraftingSlot, Promised<'CraftingSlot'>>;
  CraftingSlotType: Relies<App.CraftingSlotType, Promised<'CraftingSlotType'>>;
  Creator: Relies<App.Creator, Promised<'Creator'>>;
  FundProduct: Relies<App.FundProduct, Promised<'FundProduct'>>;
  Funds: Relies<App.Funds, Promised<'Funds'>>;
  GameBreakdown: Relies<App.GameBreakdown, Promised<'PveGameBreakdown'>>;
  GameLeaderboardEntry: Relies<App.GameLeaderboardEntry, Promised<'GameLeaderboardEntry'>>;
  GameMap: Relies<App.GameMap, Promised<'GameMap'>>;
  IapProduct: Relies<App.IapProduct, Promised<'IapProduct'>>;
  Image: Relies<App.Image, Promised<'Image'>>;
  LeaderboardListEntry: Relies<App.LeaderboardListEntry, Promised<'LeaderboardListEntry'>>;
  LeaderboardReward: Relies<App.LeaderboardReward, Promised<'LeaderboardReward'>>;
  ListedGame: Relies<App.ListedGame, Promised<'ListedPveGame'>>;
  LiveAlert: Relies<App.LiveAlert, Promised<'LiveAlert'>>;
  LoginResponse: Relies<App.LoginResponse, Promised<'LoginResponse'>>;
  MarketCounterOffer: Relies<App.MarketCounterOffer, Promised<'MarketCounterOffer'>>;
  MarketListing: Relies<App.MarketListing, Promised<'MarketListing'>>;
  MarketTemplateListing: Relies<App.MarketTemplateListing, Promised<'MarketTemplateListing'>>;
  NewCard: Relies<App.NewCard, Promised<'NewCard'>>;
  NewSticker: Relies<App.NewSticker, Promised<'NewSticker'>>;
  OwnMarketListing: Relies<App.OwnMarketListing, Promised<'OwnMarketListing'>>;
  OwnUser: Relies<App.OwnUser, Promised<'OwnUser'>>;
  OwnedCardIds: Relies<App.OwnedCardIds, Promised<'OwnedCardIds'>>;
  OwnedStickerIds: Relies<App.OwnedStickerIds, Promised<'OwnedStickerIds'>>;
  Pack: Relies<App.Pack, Promised<'Pack'>>;
  PackContents: Relies<App.PackContents, Promised<'PackContents'>>;
  PackTemplate: Relies<App.PackTemplate, Promised<'PackTemplate'>>;
  Player: Relies<App.Player, Promised<'Player'>>;
  PlayerSummary: Relies<App.PlayerSummary, Promised<'PlayerSummary'>>;
  ProfileUser: Relies<App.ProfileUser, Promised<'ProfileUser'>>;
  PveRoster: Relies<App.PveRoster, Promised<'PveRoster'>>;
  QRCodeResult: Relies<App.QRCodeResult, Promised<'QRCodeResult'>>;
  RankedUser: Relies<App.RankedUser, Promised<'RankedUser'>>;
  ReferralsSummary: Relies<App.ReferralsSummary, Promised<'ReferralsSummary'>>;
  Relic: Relies<App.Relic, Promised<'Relic'>>;
  RequirementUserCounts: Relies<App.RequirementUserCounts, Promised<'RequirementUserCounts'>>;
  Season: Relies<App.Season, Promised<'Season'>>;
  Showcase: Relies<App.Showcase, Promised<'Showcase'>>;
  SpinHistory: Relies<App.SpinHistory, Promised<'SpinHistory'>>;
  SpinPrize: Relies<App.SpinPrize, Promised<'SpinPrize'>>;
  SpinnerDetails: Relies<App.SpinnerDetails, Promised<'SpinnerDetails'>>;
  SpinnerUserState: Relies<App.SpinnerUserState, Promised<'SpinnerUserState'>>;
  Sticker: Relies<App.Sticker, Promised<'Sticker'>>;
  StickerTemplate: Relies<App.StickerTemplate, Promised<'StickerTemplate'>>;
  Streamer: Relies<App.Streamer, Promised<'Streamer'>>;
  Team: Relies<App.Team, Promised<'Team'>>;
  TeamOfTheWeekRoster: Relies<App.TeamOfTheWeekRoster, Promised<'TeamOfTheWeekRoster'>>;
  Trade: Relies<App.Trade, Promised<'Trade'>>;
  Transaction: Relies<App.Transaction, Promised<'Transaction'>>;
  Treatment: Relies<App.Treatment, Promised<'Treatment'>>;
  TwoFactorSetup: Relies<App.TwoFactorSetup, Promised<'TwoFactorSetup'>>;
  UTPlayer: Relies<App.UTPlayer, Promised<'UTPlayer'>>;
  UltimateTeamRole: Relies<App.UltimateTeamRole, Promised<'UltimateTeamRole'>>;
  UltimateTeamRoster: Relies<App.UltimateTeamRoster, Promised<'UltimateTeamRoster'>>;
  User: Relies<App.User, Promised<'User'>>;
  UserAchievements: Relies<App.UserAchievements, Promised<'UserAchievements'>>;
  UserCollection: Relies<App.UserCollection, Promised<'UserCollection'>>;
  UserWithFollowers: Relies<App.UserWithFollowers, Promised<'UserWithFollowers'>>;
};

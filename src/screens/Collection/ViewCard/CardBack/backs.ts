/*
 * Decides which back design a card gets and what that back consists of: its tabs with their panes,
 * tab style, frame, insets and height. `chooseCardBack` reduces a card to a few traits and walks
 * the ordered list of designs until one fits, so a design's position in the list matters as much
 * as its conditions. Designs for the other categories come first, then the esports ones by season,
 * by event variation, and finally a catch-all. An esports card with a template therefore gets a
 * back in any case, while a card of another category may end up with none.
 */
import certificateIcon from '@assets/images/icons/certificate_icon.png';
import historyIcon from '@assets/images/icons/history_icon.png';
import statsIcon from '@assets/images/icons/stats_icon.png';
import type { ComponentType } from 'react';
import type { DimensionValue, ImageRequireSource } from 'react-native';
import type { Card, CardType } from '@/data/records';
import type { TabMenuStyles } from '../TabMenu';
import { FRAME_LOOKS, type FrameLook } from './CardBackFrame';
import { CardRelicCertificate, RelicCertificate } from './certificate/RelicCertificate';
import { FaceitHistoryPane } from './history/FaceitHistoryPane';
import { HistoryPane } from './history/HistoryPane';
import { HistoryPaneV2 } from './history/HistoryPaneV2';
import type { PaneProps } from './PaneProps';
import { BlastStatsPane } from './stats/BlastStatsPane';
import { FaceitStatsPane, StatsPane, StatsPaneV2 } from './stats/StatsPane';
import { TAB_LOOKS } from './tabLooks';

/**
 * The panes share one props type, so a tab can hold any of them without the list knowing what a
 * pane shows.
 */
type Pane = ComponentType<PaneProps>;

/**
 * One tab of a back: what its button shows and which component fills the content area.
 */
interface BackTab {
  /** Must be unique on the card back. */
  label: string;
  icon: ImageRequireSource;
  pane: Pane;
}

/**
 * The facts about a card that decide its back. A new criterion needs a field here and an entry of
 * the same name in the map in `chooseCardBack`, since a trait missing there reads as undefined and
 * its designs would not match.
 */
interface Traits {
  isEsports: boolean;
  cardType: CardType;
  /**
   * Compared as text, so write '2019' and not 2019 in the designs.
   */
  season: string;
  variation: string;
  hasRelic: boolean;
}

/**
 * Everything that differs between two backs, as plain data. A new design is a new entry in the
 * list, placed before any more general design that would match the same cards.
 */
export interface CardBackDesign {
  /**
   * Identifies the design in the tests. The choice itself doesn't read it.
   */
  name: string;
  /** A card gets this back if it has all traits of one of these entries, and no earlier back matches. */
  matches: readonly Partial<Traits>[];
  /**
   * Each design in the list ends with its history tab. Statistics or a certificate, where present,
   * come before it.
   */
  tabs: readonly BackTab[];
  /**
   * Taken from the shared looks, as is `frame`, so editing one of those changes several backs.
   * `rounded2021`, for example, frames both `PlayerCardBack2021` and
   * `OtherCategoryPlayerCardBack`.
   */
  tabLook: TabMenuStyles;
  frame: FrameLook;
  /** Distance between the card's edges and the content, in points, or in percent to scale with the card. */
  inset: readonly [top: DimensionValue, bottom: DimensionValue, sides: DimensionValue];
  /** The back's aspect ratio is 6 to `height`, which is 10 by default. */
  height?: number;
}

/**
 * This helper and the next two fix the label and icon for a kind of tab, so designs only choose
 * the pane. Because the label is fixed, using the same helper twice in one design would break the
 * rule that labels are unique.
 */
const stats = (pane: Pane): BackTab => ({ label: 'STATS', icon: statsIcon, pane });
const history = (pane: Pane): BackTab => ({ label: 'HISTORY', icon: historyIcon, pane });
const certificate = (pane: Pane): BackTab => ({ label: 'CERTIFICATE', icon: certificateIcon, pane });

/** A card gets the first back that matches, so specific ones come before general ones. */
const CARD_BACKS: readonly CardBackDesign[] = [
  {
    name: 'OtherCategoryPlayerCardBack',
    matches: [{ isEsports: false, cardType: 'player' }],
    tabs: [history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.lightPills,
    frame: FRAME_LOOKS.rounded2021,
    inset: [50, 50, '4.4%'],
    height: 9,
  },
  {
    name: 'CardRelicBack',
    matches: [{ isEsports: false, hasRelic: true }],
    tabs: [certificate(CardRelicCertificate), history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, '9%', '4.5%'],
  },
  {
    name: 'RelicCardBack2019',
    matches: [
      { isEsports: false, cardType: 'relic' },
      { isEsports: true, cardType: 'player', season: '2019', variation: 'relic_2019' },
    ],
    tabs: [certificate(RelicCertificate), history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, '9%', '4.5%'],
  },
  {
    name: 'InsertCardBack',
    matches: [{ isEsports: false, cardType: 'insert' }],
    tabs: [history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [38, 44, '9%'],
  },
  {
    name: 'TeamCardBack',
    matches: [{ isEsports: false, cardType: 'team' }],
    tabs: [history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, '9%', '4.5%'],
  },
  {
    name: 'StreamerCardBack',
    matches: [{ isEsports: false, cardType: 'streamer' }],
    tabs: [history(HistoryPane)],
    tabLook: TAB_LOOKS.streamer,
    frame: FRAME_LOOKS.filled,
    inset: [30, 30, '7.5%'],
  },

  {
    name: 'PlayerCardBack2022',
    matches: [{ isEsports: true, cardType: 'player', season: '2022' }],
    tabs: [stats(StatsPaneV2), history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.pills,
    frame: FRAME_LOOKS.rounded2022,
    inset: ['14%', '17.5%', '2.4%'],
  },
  {
    name: 'NonPlayerCardBack2022',
    matches: [{ isEsports: true, season: '2022' }],
    tabs: [history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.pills,
    frame: FRAME_LOOKS.rounded2022,
    inset: ['14%', '17.5%', '2.4%'],
  },
  {
    name: 'PlayerCardBack2021',
    matches: [{ isEsports: true, cardType: 'player', season: '2021' }],
    tabs: [stats(StatsPaneV2), history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.pills,
    frame: FRAME_LOOKS.rounded2021,
    inset: ['11.5%', '14%', '4.4%'],
  },
  {
    name: 'PlayerCardBack2020',
    matches: [{ isEsports: true, cardType: 'player', season: '2020' }],
    tabs: [stats(StatsPaneV2), history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.labelledUnderline,
    frame: FRAME_LOOKS.rounded2020,
    inset: ['9.5%', '13.5%', '2.5%'],
  },
  {
    name: 'NonPlayerCardBack2020',
    matches: [{ isEsports: true, season: '2020' }],
    tabs: [history(HistoryPaneV2)],
    tabLook: TAB_LOOKS.fineUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, '9.5%', '4.4%'],
  },
  {
    name: 'PlayerCardBack2019',
    matches: [{ isEsports: true, cardType: 'player', season: '2019' }],
    tabs: [stats(StatsPaneV2), history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, 30, '8%'],
  },
  {
    name: 'NonPlayerCardBack2019',
    matches: [{ isEsports: true, season: '2019' }],
    tabs: [history(HistoryPane)],
    tabLook: TAB_LOOKS.boldUnderline,
    frame: FRAME_LOOKS.filled,
    inset: [30, 30, '8%'],
  },
  {
    name: 'BlastCardBack',
    matches: [{ isEsports: true, variation: 'blast_istanbul_2018_player_card' }],
    tabs: [stats(BlastStatsPane), history(HistoryPane)],
    tabLook: TAB_LOOKS.underline,
    frame: FRAME_LOOKS.blast,
    inset: [38, 44, '9%'],
  },
  {
    name: 'FaceitPlayerCardBack',
    matches: [{ isEsports: true, variation: 'faceit_major_2018_player_card' }],
    tabs: [stats(FaceitStatsPane), history(FaceitHistoryPane)],
    tabLook: TAB_LOOKS.underline,
    frame: FRAME_LOOKS.filled,
    inset: [63, 60, '7.5%'],
  },
  {
    name: 'FaceitTeamCardBack',
    matches: [{ isEsports: true, variation: 'faceit_major_2018_team_card' }],
    tabs: [history(FaceitHistoryPane)],
    tabLook: TAB_LOOKS.underline,
    frame: FRAME_LOOKS.filled,
    inset: ['19.5%', '16.5%', '7.5%'],
  },
  {
    name: 'DefaultCardBack',
    matches: [{ isEsports: true }],
    tabs: [stats(StatsPane), history(HistoryPane)],
    tabLook: TAB_LOOKS.underline,
    frame: FRAME_LOOKS.filled,
    inset: [30, '9%', '4.5%'],
  },
];

/** Returns undefined for a card without a template, or if no back matches. */
export function chooseCardBack({ relic, cardTemplate }: Card): CardBackDesign | undefined {
  // Without a template there is no category or type to compare, so not even the catch-all applies.
  if (!cardTemplate) return undefined;
  const { categoryId, cardType, treatment } = cardTemplate;
  // The keys must be spelled as in `Traits`, because the lookup below goes by name. A missing
  // season turns into the text 'undefined', which equals no season in the list, so such a card
  // falls through to the variation designs or the catch-all.
  const traits = new Map<string, unknown>(
    Object.entries({
      isEsports: categoryId === 1,
      cardType,
      // Some records have the season as a number.
      season: String(treatment?.season),
      variation: treatment?.variation,
      hasRelic: Boolean(relic),
    }),
  );
  // Within one entry every listed trait must be equal, while one fitting entry is enough for the
  // design. An esports player card with season 2019 and variation 'relic_2019' fits both
  // `RelicCardBack2019` and `PlayerCardBack2019`, and gets the former because it stands earlier.
  // An empty entry `{}` would match every card and hide the designs after it.
  return CARD_BACKS.find(({ matches }) =>
    matches.some((wanted) => Object.entries(wanted).every(([trait, value]) => traits.get(trait) === value)),
  );
}

/*
 * Joins the user's card figures with player and team records to list the players for one role, and
 * offers the comparisons to sort that list. Entries come out in the order of the summary. An entry
 * can be listed and still fail canPlay, so callers need both steps to know what can be chosen.
 */
import type { Player, PlayerSummary, Team } from '@/data/records';

export interface OwnedPlayer extends Omit<PlayerSummary, 'playerId'> {
  player: Player;
  /** Absent if the player's current team has never had a player in the chosen role. The player then isn't listed. */
  team?: Team;
}

export function playersOfRole(
  roleId: number,
  summary: readonly PlayerSummary[],
  players: readonly Player[],
  teams: readonly Team[],
): OwnedPlayer[] {
  const framesOf = (player: Player | undefined) =>
    (player?.playerFrames ?? []).filter(({ playerRoleId }) => playerRoleId === roleId);
  // A Map keeps the last value set for a key, so reversing makes the first record win when an id
  // occurs twice. The spread is needed because `reverse` changes its array in place.
  const playersById = new Map([...players].reverse().map((player) => [player.id, player]));
  // Collects the teams of all frames with this role, older ones included, across all players.
  const teamIds = new Set(players.flatMap(framesOf).map(({ teamId }) => teamId));
  return summary.flatMap(({ playerId, ...figures }) => {
    const player = playersById.get(playerId);
    // One frame with the role is enough, however old it is.
    if (!player || !figures.count || framesOf(player).length === 0) return [];
    // The first frame decides the current team, even if it has another role than the one asked
    // for.
    const currentTeamId = player.playerFrames[0]?.teamId;
    const team = teams.find(({ id }) => id === currentTeamId && teamIds.has(id));
    return [{ ...figures, player, team }];
  });
}

/**
 * A salary of 0 rules a player out just like a missing one.
 */
export const canPlay = ({ player, team }: OwnedPlayer) => Boolean(player.maxSalary && team);

type Comparison = (one: OwnedPlayer, other: OwnedPlayer) => number;

const byText =
  (textOf: (entry: OwnedPlayer) => string | undefined): Comparison =>
  (one, other) => {
    // Missing text becomes '' and sorts first. `<` compares character codes, so capitals would
    // come before small letters; the name option lowercases handles for that reason.
    const [text = '', otherText = ''] = [textOf(one), textOf(other)];
    return text < otherText ? -1 : text > otherText ? 1 : 0;
  };
/**
 * Subtracting `one` from `other` puts the highest figure first: 9000 against 5000 gives a negative
 * result when 9000 is `one`. A missing figure counts as 0.
 */
const byFigure =
  (figureOf: (entry: OwnedPlayer) => number | undefined): Comparison =>
  (one, other) =>
    (figureOf(other) ?? 0) - (figureOf(one) ?? 0);

export const PLAYER_SORT_OPTIONS = [
  {
    id: 'name',
    label: 'Name',
    translationKey: 'label_name',
    compare: byText(({ player }) => player.handle.toLowerCase()),
  },
  {
    id: 'rating',
    label: 'Rating',
    translationKey: 'label_rating',
    compare: byFigure(({ maxRating }) => maxRating),
  },
  {
    id: 'salary',
    label: 'Salary',
    translationKey: 'label_salary',
    compare: byFigure(({ player }) => player.maxSalary),
  },
  {
    id: 'country',
    label: 'Country',
    translationKey: 'label_country',
    compare: byText(({ player }) => player.country),
  },
  {
    id: 'team',
    label: 'Team',
    translationKey: 'label_team',
    compare: byText(({ team }) => team?.shortName),
  },
] as const;

export type SortOption = (typeof PLAYER_SORT_OPTIONS)[number];

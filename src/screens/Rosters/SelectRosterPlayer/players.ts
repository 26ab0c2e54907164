import type { Player, PlayerSummary, Team } from '@/data/records';

/** A player of whom the user has cards. */
export interface OwnedPlayer extends Omit<PlayerSummary, 'playerId'> {
  player: Player;
  /** The present one; absent when the player has another role there. */
  team?: Team;
}

/** The players with a role of whom the user has cards, in the summary's order. */
export function playersOfRole(
  roleId: number,
  summary: readonly PlayerSummary[],
  players: readonly Player[],
  teams: readonly Team[],
): OwnedPlayer[] {
  const framesOf = (player: Player | undefined) =>
    (player?.playerFrames ?? []).filter(({ playerRoleId }) => playerRoleId === roleId);
  const known = new Map([...players].reverse().map((player) => [player.id, player]));
  const teamIds = new Set(players.flatMap(framesOf).map(({ teamId }) => teamId));
  return summary.flatMap(({ playerId, ...figures }) => {
    const player = known.get(playerId);
    if (!player || !figures.count || framesOf(player).length === 0) return [];
    const present = player.playerFrames[0]?.teamId;
    const team = teams.find(({ id }) => id === present && teamIds.has(id));
    return [{ ...figures, player, team }];
  });
}

/** Without a salary or a team nobody can join a roster. */
export const canPlay = ({ player, team }: OwnedPlayer) => Boolean(player.maxSalary && team);

type Comparison = (one: OwnedPlayer, other: OwnedPlayer) => number;

const byText =
  (textOf: (entry: OwnedPlayer) => string | undefined): Comparison =>
  (one, other) => {
    const [text = '', otherText = ''] = [textOf(one), textOf(other)];
    return text < otherText ? -1 : text > otherText ? 1 : 0;
  };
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

import logo from '@assets/images/icons/nuvra_icon.png';
import { imageSource, imageSourceFromList, type RemoteImageSource } from '@/components/ui/images';
import type { Circuit, ListedGame, Team } from '@/data/records';

/** What a row says of a match. */
export interface MatchSummary {
  title: string;
  subtitle: string;
  isWon: boolean;
  /** Nothing: an empty square. */
  picture?: RemoteImageSource | number;
}

const isWonBy = (userId: number, { winnerUserId }: ListedGame) => winnerUserId === userId;

/** The service's side has no name of its own: its circuit does, or its roster. */
export function pveSummary(
  game: ListedGame,
  userId: number,
  circuit: Circuit | undefined,
  team: Team | undefined,
): MatchSummary {
  const teamLogo = imageSourceFromList(team?.images, { name: 'team_logo' }, true);
  return {
    title: circuit ? 'CIRCUIT' : 'TOTW',
    subtitle: circuit?.name ?? game.user2.roster.name,
    isWon: isWonBy(userId, game),
    picture: teamLogo ?? (circuit ? undefined : logo),
  };
}

export function pvpSummary(game: ListedGame, userId: number): MatchSummary {
  const opponent = game.user1.id === userId ? game.user2 : game.user1;
  return {
    title: opponent.username ?? '–',
    subtitle: opponent.roster.name,
    isWon: isWonBy(userId, game),
    picture: opponent.avatar ? imageSource(opponent.avatar) : undefined,
  };
}

import logo from '@assets/images/icons/nuvra_icon.png';
import { imageSource, imageSourceFromList, type RemoteImageSource } from '@/components/ui/images';
import type { Circuit, ListedGame, Team } from '@/data/records';

export interface MatchSummary {
  title: string;
  subtitle: string;
  isWon: boolean;
  /** If there is none, the row shows an empty square. */
  image?: RemoteImageSource | number;
}

const isWonBy = (userId: number, { winnerUserId }: ListedGame) => winnerUserId === userId;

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
    image: teamLogo ?? (circuit ? undefined : logo),
  };
}

export function pvpSummary(game: ListedGame, userId: number): MatchSummary {
  const opponent = game.user1.id === userId ? game.user2 : game.user1;
  return {
    title: opponent.username ?? '–',
    subtitle: opponent.roster.name,
    isWon: isWonBy(userId, game),
    image: opponent.avatar ? imageSource(opponent.avatar) : undefined,
  };
}

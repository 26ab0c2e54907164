import type { Domain } from '../../Domain';
import { REPLAY_FAULTS, type ReplayCard, type ReplayFault, replayPage } from '../../pages/replay';
import { challengeBook } from './challenges';
import { findAnyMatch } from './matches';

/** The match that the game's tutorial shows: the user's cards, then the opponent's, by their roles. */
const TUTORIAL = [
  ...[71561958, 71569493, 71573144, 71583365, 71588158],
  ...[71511049, 71511052, 71511050, 71511051, 71511048],
];
const ROLES = ['Rifler', 'Support', 'Entry', 'Sniper', 'Flex'];

/** The pages that show how a match went. */
export const replays: Domain = ({ web, world, dev }) => {
  let fault: ReplayFault = 'none';
  const pictureOf = (mapId: number) => `/cdn/art/map/${mapId}/background.png`;

  async function answer(replay: Parameters<typeof replayPage>[0]): Promise<Response> {
    if (fault === 'fails') return new Response('The replay is gone.', { status: 500 });
    if (fault === 'never loads') await new Promise(() => {});
    return new Response(String(await replayPage(replay, fault)), {
      headers: { 'Content-Type': 'text/html; charset=utf-8' },
    });
  }

  web.get('/replay/:gameId{\\d+}', (context) => {
    challengeBook(world);
    const { user1, user2, mapId } = findAnyMatch(world, Number(context.req.param('gameId')));
    const cards = [user1, user2].flatMap(({ side, roster }) =>
      (roster.cards ?? []).map(({ card }): ReplayCard => {
        const { player, title } = world.catalogue.cardTemplate(card.cardTemplateId);
        return { id: card.id, name: player?.handle ?? title, side };
      }),
    );
    const winner = user1.winner ? user1.side : user2.side;
    return answer({ picture: pictureOf(mapId), cards, winner });
  });

  web.get('/nuvra/map/:id', () =>
    answer({
      picture: pictureOf(1),
      cards: TUTORIAL.map((id, place) => ({
        id,
        name: ROLES[place % ROLES.length] ?? '',
        side: place < ROLES.length ? 'ct' : 't',
      })),
      winner: 'ct',
    }),
  );

  dev.action('replay-fault', 'Let replay pages go wrong', { kind: REPLAY_FAULTS }, (input) => {
    fault = REPLAY_FAULTS.find((one) => one === input.text('kind')) ?? 'none';
  });
};

/*
 * Serves pages that replay a stored match or the tutorial's fixed one. Both routes reduce their
 * match to an id, a map, a winner, teams and players, and `respond` makes up the rounds from the
 * first three. The rounds aren't stored: the id seeds them, so reloading a page shows the same
 * replay. A fault chosen through the dev action affects both kinds of page.
 */
import type { GameSide } from '@service/records';
import type { Domain } from '../../Domain';
import { type Replay, replayPage, replayScript } from '../../pages/replay';
import { challengeBook } from './challenges';
import { findAnyMatch } from './matches';
import { HEIGHT, WIDTH } from './replay/arena';
import { playOut } from './replay/playOut';
import { FRAMES_PER_SECOND, type Side } from './replay/playRound';

const FAULTS = ['none', 'fails', 'never loads', 'ends early'] as const;

/** Card ids in the tutorial's match: the user's (`ct`) and the opponent's, in the order of `ROLES`. */
const TUTORIAL = {
  ct: [71561958, 71569493, 71573144, 71583365, 71588158],
  t: [71511049, 71511052, 71511050, 71511051, 71511048],
};
const ROLES = ['Rifler', 'Support', 'Entry', 'Sniper', 'Flex'];

/** Colors of roofs and walls, by map. */
const COLORS: [string, string][] = [
  ['#6b5340', '#3f3126'],
  ['#3f5f78', '#26394a'],
  ['#5f6f4a', '#3a452d'],
  ['#3f6f68', '#264540'],
  ['#6f4a60', '#452c3b'],
  ['#596079', '#363b4d'],
];

/**
 * `id` can be text because it only seeds the rounds; the tutorial has no stored match.
 */
interface ReplayedMatch {
  id: number | string;
  mapId: number;
  winner: Side;
  teams: Replay['teams'];
  players: Replay['players'];
}

export const replays: Domain = ({ web, world, dev }) => {
  // Stays in force for all later replay pages until another kind is chosen.
  let fault: (typeof FAULTS)[number] = 'none';

  async function respond({ id, mapId, winner, ...match }: ReplayedMatch): Promise<Response> {
    if (fault === 'fails') return new Response('This replay isn’t available.', { status: 500 });
    // This promise never settles, so the request stays open without an answer.
    if (fault === 'never loads') await new Promise(() => {});
    const { buildings, rounds } = playOut(id, mapId, winner);
    // Length of the last round in seconds: 60 frames at 5 per second are 12 seconds, so 'ends
    // early' starts at second 4 of that round.
    const lastLength = (rounds.at(-1)?.frames.length ?? 0) / FRAMES_PER_SECOND;
    const page = replayPage({
      ...match,
      width: WIDTH,
      height: HEIGHT,
      framesPerSecond: FRAMES_PER_SECOND,
      colors: COLORS[mapId % COLORS.length] ?? ['#596079', '#363b4d'],
      buildings,
      rounds,
      startsAt: fault === 'ends early' ? { round: rounds.length - 1, time: lastLength - 8 } : { round: 0 },
    });
    return new Response(String(await page), { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
  }

  // A card without a player shows its title and has no portrait.
  const playersOf = ({ side, roster }: GameSide): Replay['players'] =>
    roster.cards.map(({ card }) => {
      const { player, title } = world.catalogue.cardTemplate(card.cardTemplateId);
      const portrait = player && `/cdn/art/player/${player.id}/portrait_thumb.png`;
      return { id: card.id, name: player?.handle ?? title, side, portrait };
    });

  // The pattern accepts word characters followed by `.js`, and the next route digits only, so no
  // path matches both.
  web.get('/replay/:file{\\w+\\.js}', async (context) => {
    const script = await replayScript(context.req.param('file'));
    return script ? context.body(script, 200, { 'Content-Type': 'text/javascript' }) : context.notFound();
  });

  web.get('/replay/:gameId{\\d+}', (context) => {
    // Opening the book plays its seeded matches, so that their replays can be found too.
    challengeBook(world);
    const { id, user1, user2, mapId } = findAnyMatch(world, Number(context.req.param('gameId')));
    // The order matters: the rounds refer to players by index, with 0 to 4 on the `ct` side and 5
    // to 9 on the `t` side. The players below have to be joined in that order.
    const [ct, t] = user1.side === 'ct' ? [user1, user2] : [user2, user1];
    return respond({
      id,
      mapId,
      winner: ct.winner ? 'ct' : 't',
      teams: { ct: ct.username, t: t.username },
      players: [...playersOf(ct), ...playersOf(t)],
    });
  });

  // The id in the path isn't read, so every map address shows the same tutorial match.
  web.get('/nuvra/map/:id', () => {
    const playersOfSide = (side: Side) =>
      TUTORIAL[side].map((id, index) => ({ id, name: ROLES[index] ?? '', side }));
    return respond({
      id: 'tutorial',
      mapId: 1,
      winner: 'ct',
      teams: { ct: 'Your team', t: 'Nuvra' },
      players: [...playersOfSide('ct'), ...playersOfSide('t')],
    });
  });

  dev.action('replay-fault', 'Make replay pages fail', { kind: FAULTS }, (input) => {
    fault = FAULTS.find((one) => one === input.text('kind')) ?? 'none';
  });
};

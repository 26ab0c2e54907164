import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { html, raw } from 'hono/html';
import type { Building } from '../../domains/game/replay/arena';
import type { Round, Side } from '../../domains/game/replay/playRound';

/** A match, as it is embedded in the replay page for its scripts. */
export interface Replay {
  teams: Record<Side, string>;
  /** The five defenders, then the five attackers. `id` is the id of their card. */
  players: { id: number; name: string; side: Side; portrait?: string }[];
  /** Colors of roofs and walls. */
  colors: [string, string];
  /** Size of the map, in cells. */
  width: number;
  height: number;
  buildings: Building[];
  framesPerSecond: number;
  rounds: Round[];
  /** Where the replay starts. Without `time`, the round is announced first. */
  startsAt: { round: number; time?: number };
}

const STYLE = `
  html, body { margin: 0; height: 100%; overflow: hidden; background: #0c0d13; color: #8f94b2;
    font: 600 11px system-ui, sans-serif; text-align: center; }
  .replay-visualization { margin-top: 24px; }
  .replay-visualization canvas { position: fixed; inset: 0; width: 100%; height: 100%; }
  .timeline, .svg-watermark { position: relative; z-index: 1; padding: 6px; }`;

/** The name can't contain a path, so no files outside of this folder can be read. */
export const replayScript = (file: string): Promise<string | undefined> =>
  /^\w+\.js$/.test(file)
    ? readFile(join(__dirname, file), 'utf8').catch(() => undefined)
    : Promise.resolve(undefined);

export const replayPage = (replay: Replay) => html`<!doctype html>
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>Match</title>
  <style>
    ${raw(STYLE)}
  </style>
  <div class="timeline nuvra">Replay</div>
  <div class="replay-visualization nuvra"><canvas></canvas></div>
  <div class="svg-watermark">Nuvra</div>
  <script type="application/json" id="match">
    ${raw(JSON.stringify(replay).replaceAll('<', '\\u003c'))}
  </script>
  <script type="module" src="/replay/player.js"></script>`;

import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { html, raw } from 'hono/html';
import type { Building } from '../../domains/game/replay/arena';
import type { Round, Side } from '../../domains/game/replay/playRound';

/** What the page plays. */
export interface Replay {
  /** The sides' names. */
  teams: Record<Side, string>;
  /** The defenders' five, then the attackers'. `id`: their card's. */
  players: { id: number; name: string; side: Side; portrait?: string }[];
  /** Of the roofs, and of the walls below them. */
  colours: [string, string];
  /** The map's, in cells. */
  width: number;
  height: number;
  buildings: Building[];
  framesPerSecond: number;
  rounds: Round[];
  /** Without a time the round is announced first. */
  startsAt: { round: number; time?: number };
}

const STYLE = `
  html, body { margin: 0; height: 100%; overflow: hidden; background: #0c0d13; color: #8f94b2;
    font: 600 11px system-ui, sans-serif; text-align: center; }
  .replay-visualization { margin-top: 24px; }
  .replay-visualization canvas { position: fixed; inset: 0; width: 100%; height: 100%; }
  .timeline, .svg-watermark { position: relative; z-index: 1; padding: 6px; }`;

/** The page's scripts, which stand beside this file; nothing for a name that isn't one of theirs. */
export const replayScript = (file: string): Promise<string | undefined> =>
  /^\w+\.js$/.test(file)
    ? readFile(join(__dirname, file), 'utf8').catch(() => undefined)
    : Promise.resolve(undefined);

/** A match as a moving picture, for a web view as wide as the screen. */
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

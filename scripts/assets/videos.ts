/*
 * Renders the app's short videos frame by frame. A `Video` has a length, a size and a `draw`
 * function that turns a moment from 0 to 1 into SVG, without keeping anything from the previous
 * frame. `progress` turns that moment into eased steps of a timeline, and helpers such as `rays`,
 * `particles` and `flash` supply layers that the scenes stack from back to front. `saveVideo` then
 * converts each frame to a PNG and pipes it into ffmpeg, which must be installed. Entries of
 * `VIDEOS` are functions, so a pack is prepared only when its video is wanted.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { lighten } from '../../service/art/colors';
import { iconAt, teamColor } from '../../service/art/icons';
import { type Look, lookOf } from '../../service/art/looks';
import { drawPack } from '../../service/art/pack';
import type { Person } from '../../service/art/portrait';
import { drawMap } from '../../service/art/scenes';
import { FACE, toDataUrl, toPng } from '../../service/art/svg';
import { iconFor } from '../../service/art/things';
import { createRandom } from '../../service/world/random';

const IRON_PELICAN = { name: 'Iron Pelican', color: teamColor('Iron Pelican') };

/**
 * Sets both the number of frames drawn and the rate given to ffmpeg, so changing it keeps the
 * length of the videos.
 */
const FPS = 24;
const WIDTH = 360;
const HEIGHT = 780;

/**
 * Width and height fall back to `WIDTH` and `HEIGHT`. Both must be even numbers, because
 * `saveVideo` encodes as `yuv420p`, which stores color for blocks of two by two pixels.
 */
interface Video {
  seconds: number;
  width?: number;
  height?: number;
  /** Draws the frame at a moment between 0 (start) and 1 (end). */
  draw: (moment: number) => string;
}

/** Returns 0 before `from`, 1 after `to`, and a smooth transition in between. */
function progress(moment: number, from: number, to: number) {
  // Clamping comes first, so the curve never leaves 0 to 1. A quarter of the way gives 0.0625 *
  // 2.5, about 0.16, and half way gives exactly 0.5. `from` must be smaller than `to`; equal
  // values would divide by zero.
  const part = Math.min(1, Math.max(0, (moment - from) / (to - from)));
  return part * part * (3 - 2 * part);
}

const darkBackground = (color: string, width = WIDTH, height = HEIGHT) =>
  `<defs><radialGradient id="night" cx="0.5" cy="0.5" r="0.75"><stop offset="0" stop-color="${color}" stop-opacity="0.55"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient></defs><rect width="${width}" height="${height}" fill="#08090d"/><rect width="${width}" height="${height}" fill="url(#night)"/>`;

/**
 * Draws twelve triangles from one point, 30 degrees apart. The pattern therefore looks the same
 * again after each turn of 30 degrees.
 */
function rays(color: string, turn: number, strength: number, x = WIDTH / 2, y = HEIGHT / 2) {
  const shapes = Array.from({ length: 12 }, (_, index) => {
    const angle = ((index * 30 + turn) * Math.PI) / 180;
    // `side` is in radians, so a ray is 0.2 wide, about 11 degrees. A length of 700 reaches past
    // the corners of the default size, which are about 430 from its center.
    const end = (side: number) =>
      `${(x + Math.cos(angle + side) * 700).toFixed(0)} ${(y + Math.sin(angle + side) * 700).toFixed(0)}`;
    return `M${x} ${y}L${end(-0.1)}L${end(0.1)}Z`;
  });
  return `<path d="${shapes.join('')}" fill="${color}" fill-opacity="${strength.toFixed(2)}"/>`;
}

/** Glowing particles that rise. The end leads back to the start, so the video can loop. */
function particles(colors: string[], moment: number, width: number, height: number, count = 46) {
  return Array.from({ length: count }, (_, index) => {
    // Each particle gets a new generator with its own fixed seed in every frame, so it keeps its
    // place, speed, size and color. The calls below must run in the same order in each frame;
    // adding one in between changes all values after it.
    const random = createRandom(`mote ${index}`);
    const x = random.fraction() * width + Math.sin((moment + random.fraction()) * Math.PI * 2) * 14;
    // A whole number of rises per video brings each particle back to its starting height. The
    // second remainder is needed because `%` keeps the sign: 0.3 - 0.5 gives -0.2, which becomes
    // 0.8.
    const y = (((random.fraction() - moment * random.whole(1, 2)) % 1) + 1) % 1;
    const glow = 0.35 + 0.6 * Math.abs(Math.sin((moment + random.fraction()) * Math.PI * 2));
    // The height is stretched by 10 units beyond both edges, so the jump from top to bottom
    // happens out of sight.
    return `<circle cx="${x.toFixed(1)}" cy="${(y * (height + 20) - 10).toFixed(1)}" r="${random.whole(1, 4)}" fill="${random.pick(colors)}" fill-opacity="${glow.toFixed(2)}"/>`;
  }).join('');
}

/**
 * Covers only the default size, so it suits videos without a size of their own. It hides just what
 * was drawn before it.
 */
const flash = (strength: number) =>
  `<rect width="${WIDTH}" height="${HEIGHT}" fill="#fff" fill-opacity="${strength.toFixed(2)}"/>`;

/**
 * The pack is drawn and converted to an image once, before the first frame, and all frames reuse
 * it. That is why this function is asynchronous while `draw` is not.
 */
async function packOpening(name: string, look: Look, person?: Person, note?: string): Promise<Video> {
  // The word is removed so that only the rest of the name selects the icon: `Starter Pack` is
  // looked up as `Starter ` with its trailing space.
  const icon = iconFor(name.replace(/pack/i, ''));
  const drawing = drawPack({ name, look, person, icon, note });
  const pack = await toDataUrl(drawing, 400);
  return {
    seconds: 3,
    // The phases overlap slightly: the pack arrives, shakes, tears and then bursts towards the
    // viewer. The flash reaches full white at 0.94 and stays there, so the video ends on a white
    // screen.
    draw(moment) {
      const arrival = progress(moment, 0, 0.18);
      // One rising and one falling step are multiplied: the shaking grows until 0.55, holds until
      // 0.6 and has stopped at 0.66.
      const shake = progress(moment, 0.2, 0.55) * (1 - progress(moment, 0.6, 0.66));
      const torn = progress(moment, 0.58, 0.76);
      const burst = progress(moment, 0.74, 0.92);
      // Grows from 0.7 to 1 on arrival, and on to 2.6 during the burst.
      const scale = 0.7 + arrival * 0.3 + burst * 1.6;
      const turn = Math.sin(moment * 150) * shake * 3.4;
      const light = progress(moment, 0.25, 0.7);
      const image = `<image href="${pack}" width="240" height="400"/>`;
      // The same image appears twice, cut at 30 units: the lower part stays, and the strip above
      // flies off. The strip's clip sits inside the moving group, so it travels along. The last
      // `translate(-120 -200)` puts the pack's center at the origin, so that it turns and grows
      // around its middle.
      return `${darkBackground(look.accent)}${rays(lighten(look.accent, 0.3), moment * 60, light * 0.5)}
        <defs><clipPath id="top"><rect width="240" height="30"/></clipPath><clipPath id="rest"><rect y="30" width="240" height="370"/></clipPath></defs>
        <g transform="translate(${WIDTH / 2} ${HEIGHT / 2 + (1 - arrival) * 260}) rotate(${turn.toFixed(2)}) scale(${scale.toFixed(3)}) translate(-120 -200)">
          <path d="M20 32L${-60 - torn * 90} -260H${300 + torn * 90}L220 32Z" fill="${lighten(look.accent, 0.6)}" fill-opacity="${(torn * 0.75).toFixed(2)}"/>
          <g clip-path="url(#rest)">${image}</g>
          <g transform="translate(${torn * 120} ${-torn * 260}) rotate(${torn * 70})"><g clip-path="url(#top)">${image}</g></g>
        </g>${particles(['#ffffff', lighten(look.accent, 0.5)], moment * 2, WIDTH, HEIGHT, 30)}${flash(progress(moment, 0.8, 0.94))}`;
    },
  };
}

/** Two halves close over the screen, show the game's name, and open again. */
const matchStart: Video = {
  seconds: 2.5,
  draw(moment) {
    // Starts at 585, is 0 from 0.2 to 0.78 while the halves are closed, and returns to 585. At
    // that distance both halves are completely outside the screen: the upper one ends at 468 -
    // 585, which is -117.
    const offset = (1 - progress(moment, 0, 0.2) + progress(moment, 0.78, 1)) * HEIGHT * 0.75;
    const name = progress(moment, 0.2, 0.3);
    // The name shrinks from 84 to 62 while it fades in, as if it landed on the screen. The
    // vertical shift below depends on the size, to keep the text centered.
    const size = 84 - name * 22;
    return `${darkBackground('#c90a46')}
      <path d="M0 ${-offset}H${WIDTH}V${HEIGHT * 0.4 - offset}L0 ${HEIGHT * 0.6 - offset}Z" fill="#0B4C8D"/><path d="M0 ${HEIGHT * 0.6 + offset}L${WIDTH} ${HEIGHT * 0.4 + offset}V${HEIGHT + offset}H0Z" fill="#FD9A1B"/>
      <path d="M0 ${HEIGHT * 0.2 - offset}L${WIDTH} ${-offset}V${HEIGHT * 0.1 - offset}L0 ${HEIGHT * 0.3 - offset}ZM0 ${HEIGHT * 0.85 + offset}L${WIDTH} ${HEIGHT * 0.65 + offset}V${HEIGHT * 0.7 + offset}L0 ${HEIGHT * 0.9 + offset}Z" fill="#fff" fill-opacity="0.12"/>
      <g fill-opacity="${(name * (1 - progress(moment, 0.78, 0.88))).toFixed(2)}" transform="translate(${WIDTH / 2} ${HEIGHT / 2 + size * 0.36}) skewX(-8)"><text text-anchor="middle" ${FACE.title} font-size="${size}" fill="#fff">ZARN</text></g>
      ${flash(progress(moment, 0.17, 0.2) * (1 - progress(moment, 0.2, 0.34)) * 0.9)}`;
  },
};

/** The center stays dark, so that the card's level is readable there. */
const levelUp: Video = {
  seconds: 4,
  draw(moment) {
    // The square makes the chevrons speed up. They end after exactly 7 rounds, in the same places
    // where they began.
    const climb = moment * moment * 7;
    const chevrons = Array.from({ length: 9 }, (_, index) => {
      // Spreads nine chevrons evenly and wraps them around. The range from -80 to 860 extends past
      // the screen, so none is seen jumping.
      const y = ((((index / 9 - climb) % 1) + 1) % 1) * (HEIGHT + 160) - 80;
      // Is 1 at the middle of the screen and 0.5 at its top and bottom edges, so chevrons fade as
      // they move away.
      const near = 1 - Math.abs(y - HEIGHT / 2) / HEIGHT;
      return `<path d="M${WIDTH / 2 - 90} ${y + 50}L${WIDTH / 2} ${y}L${WIDTH / 2 + 90} ${y + 50}" fill="none" stroke="#1ee0cf" stroke-width="${(9 + moment * 12).toFixed(1)}" stroke-opacity="${(near * (0.2 + moment * 0.5)).toFixed(2)}"/>`;
    });
    // The order matters: the dark panel covers rays, chevrons and flash in the middle, while the
    // particles come after it and stay visible there.
    return `${darkBackground('#0baaaa')}${rays('#5ff5e6', moment * 50, moment * 0.22)}${chevrons.join('')}${flash(progress(moment, 0.72, 0.78) * (1 - progress(moment, 0.78, 0.95)) * 0.3)}
      <defs><linearGradient id="calm" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#04191b" stop-opacity="0"/><stop offset="0.36" stop-color="#04191b" stop-opacity="0.88"/><stop offset="0.64" stop-color="#04191b" stop-opacity="0.88"/><stop offset="1" stop-color="#04191b" stop-opacity="0"/></linearGradient></defs>
      <rect y="${HEIGHT / 2 - 170}" width="${WIDTH}" height="340" fill="url(#calm)"/>
      ${particles(['#ffffff', '#8ffcf0', '#ffb02e'], moment * 3, WIDTH, HEIGHT)}`;
  },
};

const craft: Video = {
  seconds: 3,
  draw(moment) {
    const close = progress(moment, 0.1, 0.72);
    const pieces = Array.from({ length: 6 }, (_, index) => {
      const angle = (index * 60 + moment * 420) * (Math.PI / 180);
      // The pieces circle at a distance that shrinks from 218 to 8, so they end almost on one spot
      // but not exactly. Their remaining turns of 0 to 50 degrees leave them fanned out behind the
      // hammer.
      const far = (1 - close) * 210 + 8;
      const x = WIDTH / 2 + Math.cos(angle) * far;
      const y = HEIGHT / 2 + Math.sin(angle) * far;
      return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${((1 - close) * 300 + index * 10).toFixed(1)})"><rect x="-38" y="-57" width="76" height="114" rx="9" fill="${['#0f7c78', '#12938c', '#17ab9f'][index % 3]}" stroke="#8ffcf0" stroke-width="3"/></g>`;
    });
    return `${darkBackground('#17ab9f')}${rays('#8ffcf0', moment * 90, close * 0.4)}${pieces.join('')}${iconAt('hammer-fill', WIDTH / 2, HEIGHT / 2, 50 + close * 16)}
      ${particles(['#ffffff', '#ffb02e'], moment * 3, WIDTH, HEIGHT)}${flash(progress(moment, 0.74, 0.92))}`;
  },
};

const risingParticles = (colors: string[], background: string, width = WIDTH, height = HEIGHT): Video => ({
  seconds: 5,
  width,
  height,
  draw: (moment) => `${darkBackground(background, width, height)}${particles(colors, moment, width, height)}`,
});

/** The animated background of legendary cards, in the shape of the area inside their frame. */
const legendary: Video = {
  seconds: 4,
  width: 720,
  height: 1264,
  // Drawn in units of 240 by 422 and enlarged three times. The rays turn by 30 degrees in total,
  // exactly the space between two of them, so the end joins the start without a jump.
  draw: (moment) =>
    `<g transform="scale(3)">${darkBackground('#ffb02e', 240, 422)}${rays('#ffc85c', moment * 30, 0.3, 120, 158)}${particles(['#fff3c9', '#ffb02e'], moment, 240, 422, 30)}</g>`,
};

/** A few seconds of a match, for cards with a video clip. */
const clip: Video = {
  seconds: 4,
  width: 240,
  height: 400,
  draw(moment) {
    // One full sine wave moves the map between -470 and -170, and ends where it began, so the clip
    // can loop.
    const pan = Math.sin(moment * Math.PI * 2) * 150 - 320;
    // Each shot flares up within about one frame, 0.01 of 96, and fades over 0.04. The times are
    // far enough apart that no two overlap, so the maximum below is the strength of the current
    // shot.
    const shots = [0.3, 0.36, 0.62, 0.68, 0.74].map(
      (shot) => progress(moment, shot - 0.01, shot) * (1 - progress(moment, shot, shot + 0.04)),
    );
    const shot = Math.max(...shots);
    // The kill message arrives with the last shot and is gone by 0.95, before the clip starts
    // again.
    const hit = progress(moment, 0.74, 0.76) * (1 - progress(moment, 0.9, 0.95));
    // The message's box has an opacity of its own, which replaces the group's instead of adding to
    // it. It therefore has to include `hit` again to fade with the rest.
    return `<g transform="translate(${pan.toFixed(1)} ${(-20 - shot * 8).toFixed(1)}) scale(1.2)">${drawMap('Mirage').body}</g>
      <path d="M120 176V190M120 210V224M96 200H110M130 200H144" stroke="#6dffb0" stroke-width="3"/>
      <path d="M150 400L${138 - shot * 4} ${300 + shot * 10}H152L196 400Z" fill="#14151f"/><circle cx="${142 - shot * 4}" cy="${296 + shot * 8}" r="${shot * 30}" fill="#ffe9a8" fill-opacity="${(shot * 0.9).toFixed(2)}"/>
      <g transform="translate(0 ${((1 - hit) * -40).toFixed(1)})" fill-opacity="${hit.toFixed(2)}"><rect x="136" y="14" width="92" height="26" rx="5" fill="#08090d" fill-opacity="${(hit * 0.8).toFixed(2)}"/>${hit > 0 ? iconAt('crosshair-fill', 162, 27, 18) + iconAt('skull-fill', 200, 27, 18, '#ff4d6d') : ''}</g>`;
  },
};

/** The app's and the local service's videos, by their path relative to `assets/`. */
export const VIDEOS: Record<string, () => Video | Promise<Video>> = {
  'images/backgrounds/vidparticles.mp4': () => risingParticles(['#ff7fa4', '#ffffff', '#9b6bff'], '#c90a46'),
  'images/backgrounds/faceitparticles.mp4': () =>
    risingParticles(['#ff9a5c', '#ffffff', '#ff5500'], '#ff5500'),
  'images/crafting/crafting_video.mp4': () => craft,
  'images/packs/nuvra/2019/onboarding-streamers.mp4': () =>
    packOpening('Starter Pack', lookOf('Streamers'), { seed: 'first 4' }, '4 CARDS'),
  'images/packs/nuvra/2020/onboarding-tierone.mp4': () =>
    packOpening('Tier One Pack', lookOf('The Headliners'), { seed: 'first 6' }),
  'images/packs/nuvra/2020/onboarding-csgo.mp4': () =>
    packOpening('Season 2020 Pack', lookOf('Tier 1 Superior'), { seed: 'first 1' }, '6 CARDS'),
  'images/packs/nuvra/2021/onboarding-csgo.mp4': () =>
    packOpening('Season 2021 Pack', lookOf('Onboarding'), { seed: 'first 2' }, '6 CARDS'),
  'video/game/startAnimation2.mp4': () => matchStart,
  'video/game/cardUpgrade.mp4': () => levelUp,
  '../service/art/videos/legendary.mp4': () => legendary,
  '../service/art/videos/clip.mp4': () => clip,
  // In this video and the next one, the pack shows the same person as on its image in the store.
  '../service/art/videos/opening-season.mp4': () =>
    packOpening('Season 2022 Pack', lookOf('Tier 1 Superior'), {
      seed: 'player 11',
      team: IRON_PELICAN,
    }),
  '../service/art/videos/opening-premium.mp4': () =>
    packOpening('Season 2022 Premium Pack', lookOf('Tier 2 Epic'), {
      seed: 'player 15',
      team: IRON_PELICAN,
    }),
  '../service/art/videos/opening-diamond.mp4': () =>
    packOpening('Diamond Pack 2022', lookOf('Blast Pro Series 2018 Holographic')),
};

export async function saveVideo(path: string, video: Video) {
  const { seconds, width = WIDTH, height = HEIGHT, draw } = video;
  // Some paths start with `../` and lead out of `assets/`, into the local service's folder.
  const file = join(__dirname, '../../assets', path);
  await mkdir(dirname(file), { recursive: true });
  // ffmpeg reads the PNGs one after another from its standard input and overwrites an existing
  // file. Its messages go straight to the console. `+faststart` moves the index to the front of
  // the file, so playback can start before everything is loaded.
  const encoder = spawn(
    'ffmpeg',
    [
      ...['-y', '-loglevel', 'error', '-f', 'image2pipe', '-framerate', String(FPS), '-i', '-'],
      ...[
        '-c:v',
        'libx264',
        '-pix_fmt',
        'yuv420p',
        '-crf',
        '30',
        '-preset',
        'veryslow',
        '-movflags',
        '+faststart',
        file,
      ],
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listening starts before the first frame is written. If ffmpeg stopped early and nobody was
  // listening yet, the event would be missed and the wait below would never end.
  const ended = once(encoder, 'close');
  const frames = Math.round(seconds * FPS);
  for (let frame = 0; frame < frames; frame += 1) {
    // The moment never reaches 1: three seconds make 72 frames, and the last is at 71 / 72. A
    // looping video thus doesn't show its first picture twice. Waiting for each PNG keeps the
    // frames in order.
    encoder.stdin.write(await toPng({ width, height, body: draw(frame / frames) }));
  }
  // Closing the input tells ffmpeg that no more frames follow. Without it, ffmpeg would keep
  // waiting and never finish the file.
  encoder.stdin.end();
  const [code] = await ended;
  // The code is null if a signal ended ffmpeg, and that counts as a failure too.
  if (code !== 0) throw new Error(`ffmpeg could not write ${path}`);
}

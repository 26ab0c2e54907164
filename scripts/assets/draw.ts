/**
 * Draws the app's own pictures into `assets/`: `npm run assets`, or `npm run assets -- icons/home` for those
 * whose path holds that text. `npm run assets -- mp4` makes the films.
 */
import sharp from 'sharp';
import { ANIMATIONS } from './animations';
import { drawIcon, ICONS } from './icons';
import { APP_ICONS, LOGOS } from './logos';
import { toLottie } from './lottie';
import { rasterise, save, saveGround, savePicture } from './render';
import { BACKGROUNDS, PICTURES } from './scenes';
import { WHEELS } from './spinner';
import { TUTORIAL_CARDS } from './tutorial';
import { saveVideo, VIDEOS } from './videos';

const wanted = process.argv[2] ?? '';
const jobs: [path: string, draw: () => Promise<void>][] = [];

for (const [name, icon] of Object.entries(ICONS)) {
  const path = `images/icons/${name}.png`;
  jobs.push([path, () => savePicture(path, drawIcon(icon))]);
}
for (const [name, drawing] of Object.entries({ ...LOGOS, ...PICTURES })) {
  const path = `images/${name}`;
  jobs.push([path, () => savePicture(path, drawing)]);
}
for (const [path, { drawing, opaque }] of Object.entries(APP_ICONS)) {
  jobs.push([
    path,
    async () => {
      const picture = sharp(rasterise(drawing, 1));
      await save(
        path,
        await (opaque ? picture.flatten() : picture).png({ palette: true, quality: 95 }).toBuffer(),
      );
    },
  ]);
}

for (const [name, draw] of Object.entries(BACKGROUNDS)) {
  const path = `images/${name}`;
  jobs.push([path, async () => saveGround(path, await draw())]);
}
for (const [name, { draw, scale }] of Object.entries({ ...TUTORIAL_CARDS, ...WHEELS })) {
  const path = `images/${name}`;
  jobs.push([path, async () => saveGround(path, await draw(), scale)]);
}
for (const [name, animation] of Object.entries(ANIMATIONS)) {
  const path = `animations/${name}.json`;
  jobs.push([path, () => save(path, toLottie(animation))]);
}

// Films need ffmpeg and their time: they are only made when they are asked for.
if (wanted !== '') {
  for (const [path, film] of Object.entries(VIDEOS))
    jobs.push([path, async () => saveVideo(path, await film())]);
}

async function run() {
  let drawn = 0;
  for (const [path, draw] of jobs) {
    if (!path.includes(wanted)) continue;
    await draw();
    drawn += 1;
  }
  console.log(`${drawn} pictures drawn`);
}

run();

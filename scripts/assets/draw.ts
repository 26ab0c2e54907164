/**
 * `npm run assets` regenerates the app's images and animations in `assets/`. `npm run assets -- icons/home` only
 * regenerates files whose path contains that text, and `npm run assets -- mp4` the videos.
 */
import sharp from 'sharp';
import { ANIMATIONS } from './animations';
import { drawIcon, ICONS } from './icons';
import { APP_ICONS, LOGOS } from './logos';
import { toLottie } from './lottie';
import { rasterize, save, saveBackground, saveImage } from './render';
import { BACKGROUNDS, IMAGES } from './scenes';
import { WHEELS } from './spinner';
import { TUTORIAL_CARDS } from './tutorial';
import { saveVideo, VIDEOS } from './videos';

const filter = process.argv[2] ?? '';
const jobs: [path: string, draw: () => Promise<void>][] = [];

for (const [name, icon] of Object.entries(ICONS)) {
  const path = `images/icons/${name}.png`;
  jobs.push([path, () => saveImage(path, drawIcon(icon))]);
}
for (const [name, drawing] of Object.entries({ ...LOGOS, ...IMAGES })) {
  const path = `images/${name}`;
  jobs.push([path, () => saveImage(path, drawing)]);
}
for (const [path, { drawing, opaque }] of Object.entries(APP_ICONS)) {
  jobs.push([
    path,
    async () => {
      const image = sharp(rasterize(drawing, 1));
      await save(
        path,
        await (opaque ? image.flatten() : image).png({ palette: true, quality: 95 }).toBuffer(),
      );
    },
  ]);
}

for (const [name, draw] of Object.entries(BACKGROUNDS)) {
  const path = `images/${name}`;
  jobs.push([path, async () => saveBackground(path, await draw())]);
}
for (const [name, { draw, scale }] of Object.entries({ ...TUTORIAL_CARDS, ...WHEELS })) {
  const path = `images/${name}`;
  jobs.push([path, async () => saveBackground(path, await draw(), scale)]);
}
for (const [name, animation] of Object.entries(ANIMATIONS)) {
  const path = `animations/${name}.json`;
  jobs.push([path, () => save(path, toLottie(animation))]);
}

// Videos need ffmpeg and take long, so they are only created if they match a filter.
if (filter !== '') {
  for (const [path, createVideo] of Object.entries(VIDEOS))
    jobs.push([path, async () => saveVideo(path, await createVideo())]);
}

async function run() {
  let count = 0;
  for (const [path, draw] of jobs) {
    if (!path.includes(filter)) continue;
    await draw();
    count += 1;
  }
  console.log(`Saved ${count} assets`);
}

run();

/** In milliseconds. */
const IMAGE_TIMEOUT = 150;

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Calls `next` once the page is visible, because `next` would delay rendering. Doesn't wait long for images. */
export async function onceRendered(next: () => void): Promise<void> {
  await nextFrame();
  const images = Promise.allSettled([...document.images].map((image) => image.decode()));
  await Promise.race([images, new Promise((resolve) => setTimeout(resolve, IMAGE_TIMEOUT))]);
  await nextFrame();
  next();
}

/** In milliseconds. */
const IMAGE_TIMEOUT = 150;

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/**
 * Calls `next` once the page is visible, with its images unless they take too long. Browsers run `next` and render the
 * page on the same thread, so `next` would delay the page.
 */
export async function onceRendered(next: () => void): Promise<void> {
  await nextFrame();
  const images = Promise.allSettled([...document.images].map((image) => image.decode()));
  await Promise.race([images, new Promise((resolve) => setTimeout(resolve, IMAGE_TIMEOUT))]);
  await nextFrame();
  next();
}

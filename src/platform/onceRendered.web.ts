/** How long to wait for images, in milliseconds. */
const IMAGE_TIMEOUT = 150;

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Waits until the page and its images are visible. The next step would delay them: browsers have a single thread. */
export async function onceRendered(next: () => void): Promise<void> {
  await nextFrame();
  const images = Promise.allSettled([...document.images].map((image) => image.decode()));
  await Promise.race([images, new Promise((resolve) => setTimeout(resolve, IMAGE_TIMEOUT))]);
  await nextFrame();
  next();
}

/** Milliseconds that pictures may keep the rest waiting. */
const PATIENCE = 150;

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** A browser draws in the thread of this code: what comes next waits until the pictures are there as well. */
export async function onceRendered(next: () => void): Promise<void> {
  await nextFrame();
  const pictures = Promise.allSettled([...document.images].map((picture) => picture.decode()));
  await Promise.race([pictures, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
  await nextFrame();
  next();
}

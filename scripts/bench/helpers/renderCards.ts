const PARALLEL_REQUESTS = 8;

/** Requests the image of every card, so that the local service has rendered it before the measurement starts. */
export async function renderCards(service: string, sizes = ['102x170', '201x335']): Promise<void> {
  const response = await fetch(`${service}/dev/card-templates.json`);
  const templates: { uuid: string }[] = await response.json();
  const waiting = templates.flatMap(({ uuid }) => sizes.map((size) => `${size}/${uuid}`));
  const requestNext = async (): Promise<void> => {
    const image = waiting.pop();
    if (!image) return;
    await (await fetch(`${service}/cdn/card-template/render/${image}.png`)).arrayBuffer();
    return requestNext();
  };
  await Promise.all(Array.from({ length: PARALLEL_REQUESTS }, requestNext));
}

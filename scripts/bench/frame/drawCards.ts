const AT_ONCE = 8;

/** Has the service draw every card once: on a phone pictures come finished, from a host of their own. */
export async function drawCards(service: string, sizes = ['102x170', '201x335']): Promise<void> {
  const answer = await fetch(`${service}/dev/card-templates.json`);
  const templates: { uuid: string }[] = await answer.json();
  const waiting = templates.flatMap(({ uuid }) => sizes.map((size) => `${size}/${uuid}`));
  const drawOn = async (): Promise<void> => {
    const picture = waiting.pop();
    if (!picture) return;
    await (await fetch(`${service}/cdn/card-template/render/${picture}.png`)).arrayBuffer();
    return drawOn();
  };
  await Promise.all(Array.from({ length: AT_ONCE }, drawOn));
}

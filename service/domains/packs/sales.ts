import { ROUND, roundsSince } from '../../world/rounds';
import type { World } from '../../world/World';

/** Releases upcoming packs when their sale starts. */
function startAnnounced({ catalogue, clock }: World) {
  for (const template of catalogue.packTemplates) {
    const { name, comingSoon, purchaseStart } = template;
    if (!comingSoon || !purchaseStart) continue;
    clock.later(`Sale of the ${name}`, Date.parse(purchaseStart) - clock.now(), () => {
      template.comingSoon = false;
      // The development page can start the sale early.
      if (Date.parse(purchaseStart) > clock.now()) template.purchaseStart = clock.date();
    });
  }
}

/** Repeats each sale every `ROUND`, with full stock, except those that had ended before the world was created. */
function repeatSales({ catalogue, clock }: World) {
  const sales = catalogue.packTemplates.flatMap((template) => {
    const { purchaseStart, purchaseEnd, inventoryCount } = template;
    if (!purchaseStart || !purchaseEnd || Date.parse(purchaseEnd) <= clock.now()) return [];
    const [start, end] = [Date.parse(purchaseStart), Date.parse(purchaseEnd)];
    return [{ template, inventoryCount, start, end, rounds: 0 }];
  });

  function waitForNext() {
    const next = Math.min(...sales.map(({ start, rounds }) => start + (rounds + 1) * ROUND));
    clock.later('The next sales', next - clock.now(), () => {
      for (const sale of sales) {
        const rounds = roundsSince(sale.start, clock.now());
        if (rounds === sale.rounds) continue;
        sale.rounds = rounds;
        Object.assign(sale.template, {
          purchaseStart: new Date(sale.start + rounds * ROUND).toISOString(),
          purchaseEnd: new Date(sale.end + rounds * ROUND).toISOString(),
          inventoryCount: sale.inventoryCount,
        });
      }
      waitForNext();
    });
  }
  waitForNext();
}

export function runSales(world: World) {
  startAnnounced(world);
  repeatSales(world);
}

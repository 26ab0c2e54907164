import { REPEAT_INTERVAL, repeatsSince } from '../../world/repeats';
import type { World } from '../../world/World';

/** Releases upcoming packs when their sale starts. */
function startAnnounced({ catalogue, clock }: World) {
  for (const template of catalogue.packTemplates) {
    const { name, comingSoon, purchaseStart } = template;
    if (!comingSoon || !purchaseStart) continue;
    clock.later(`Sale of the ${name}`, Date.parse(purchaseStart) - clock.now(), () => {
      template.comingSoon = false;
      // If the development page has started the sale early, its start must not stay in the future.
      if (Date.parse(purchaseStart) > clock.now()) template.purchaseStart = clock.date();
    });
  }
}

/**
 * Repeats each sale every `REPEAT_INTERVAL`, with full stock, except those that had ended before the world was created.
 */
function repeatSales({ catalogue, clock }: World) {
  const sales = catalogue.packTemplates.flatMap((template) => {
    const { purchaseStart, purchaseEnd, inventoryCount } = template;
    if (!purchaseStart || !purchaseEnd || Date.parse(purchaseEnd) <= clock.now()) return [];
    const [start, end] = [Date.parse(purchaseStart), Date.parse(purchaseEnd)];
    return [{ template, inventoryCount, start, end, repeats: 0 }];
  });

  function waitForNext() {
    const next = Math.min(...sales.map(({ start, repeats }) => start + (repeats + 1) * REPEAT_INTERVAL));
    clock.later('The next sales', next - clock.now(), () => {
      for (const sale of sales) {
        const repeats = repeatsSince(sale.start, clock.now());
        if (repeats === sale.repeats) continue;
        sale.repeats = repeats;
        Object.assign(sale.template, {
          purchaseStart: new Date(sale.start + repeats * REPEAT_INTERVAL).toISOString(),
          purchaseEnd: new Date(sale.end + repeats * REPEAT_INTERVAL).toISOString(),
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

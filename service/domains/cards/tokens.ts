/*
 * Moves items through the stages of an Ethereum token, driven by a table of steps. A purchase
 * checks the step's `from` state, charges the user and begins the step; the clock later ends it,
 * which sets the final state, writes a history entry and sends an alert. Seeding code can skip the
 * purchase, or call `endTokenStep` alone to reach a state without a wait or an alert.
 */
import type { Card, EthStatus, ItemStatus, Sticker } from '@service/records';
import { refuse } from '../../core/Refusal';
import type { AlertType } from '../../world/alerts';
import { domainState } from '../../world/parts';
import type { World } from '../../world/World';
import { ETH_PRICES } from '../settings';

const STEP_TIME = 10_000;

interface TokenStep {
  /** Shown in the user's list of transactions. */
  name: string;
  price: number;
  /**
   * The state a card must have before the step can be bought. Without `status`, as for `create`,
   * any status will do.
   */
  from: { ethStatus: EthStatus; status?: ItemStatus };
  refusal: string;
  /**
   * `during` and `after` are merged into the card, so they name only the fields that change.
   * Creating a token leaves `status` alone; the two transfers leave `ethStatus` at 'created'.
   */
  during: Partial<Pick<Card, 'ethStatus' | 'status'>>;
  after: Partial<Pick<Card, 'ethStatus' | 'status'>>;
  history: string;
  alert: AlertType;
}

/**
 * The steps of a card's Ethereum token: create it, move it to the owner's wallet ("enable trading"), and move it back.
 */
export const TOKEN_STEPS = {
  create: {
    name: 'Bought token',
    price: ETH_PRICES.createCost,
    from: { ethStatus: 'none' },
    refusal: 'This card already has a token.',
    during: { ethStatus: 'creating' },
    after: { ethStatus: 'created' },
    history: 'eth-created',
    alert: 'eth-card-created',
  },
  'enable-trading': {
    name: 'Bought transfer to wallet',
    price: ETH_PRICES.tradeCost,
    from: { ethStatus: 'created', status: 'available' },
    refusal: 'This card can’t be sent to your wallet right now.',
    during: { status: 'eth_locking' },
    after: { status: 'eth_locked' },
    history: 'eth-unlocked',
    alert: 'eth-card-trade-enabled',
  },
  'disable-trading': {
    name: 'Bought transfer from wallet',
    price: ETH_PRICES.tradeCost,
    from: { ethStatus: 'created', status: 'eth_locked' },
    refusal: 'This card isn’t in your wallet.',
    during: { status: 'eth_unlocking' },
    after: { status: 'available' },
    history: 'eth-locked',
    alert: 'eth-card-trade-disabled',
  },
} satisfies Record<string, TokenStep>;

const hashes = domainState((world) => world.random('token transactions'));

export function endTokenStep(world: World, item: Card | Sticker, { after, history }: TokenStep) {
  Object.assign(item, after);
  // A UUID has 32 hexadecimal digits without its hyphens, so two of them give the 64 digits of an
  // Ethereum transaction hash.
  const ethTransaction = `0x${`${hashes(world).uuid()}${hashes(world).uuid()}`.replaceAll('-', '')}`;
  world.items.note(item, { type: history, ethTransaction });
}

export function beginTokenStep(world: World, card: Card, step: TokenStep, time = STEP_TIME) {
  const { catalogue, clock, alerts } = world;
  const { title } = catalogue.cardTemplate(card.cardTemplateId);
  // The interim state no longer matches the step's `from`, which keeps the same step from being
  // bought again while it runs.
  Object.assign(card, step.during);
  clock.later(`${step.name} of ${title}`, time, () => {
    endTokenStep(world, card, step);
    // The owner is read when the step ends, so the alert goes to whoever has the card then.
    alerts.add(card.userId ?? 0, step.alert, { type: 'card', itemName: title });
  });
}

export function buyTokenStep(world: World, card: Card, userId: number, step: TokenStep) {
  const { ethStatus, status } = step.from;
  if (card.ethStatus !== ethStatus || (status && card.status !== status)) refuse(step.refusal);
  const { title } = world.catalogue.cardTemplate(card.cardTemplateId);
  // Charging comes before the step begins, so if the payment throws, the card keeps its state.
  world.funds.change(userId, { deruduvi: -step.price }, step.name, title);
  beginTokenStep(world, card, step);
}

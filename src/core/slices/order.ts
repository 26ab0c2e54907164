import type { Amount, CostType } from '@/data/records';
import type { AppAction } from '@/network/types';
import type { Ask, Question } from './ask';

/** Something else has happened, so the order can't be carried out any more, or isn't what the user agreed to. */
export class Overtaken {
  constructor(readonly reason: string) {}
}

/** Counts what is under way, for the screen that sends the order. */
export interface OrderingSlice {
  incrementLoading: () => AppAction;
  decrementLoading: () => AppAction;
}

/**
 * How an order came to light whose answer was lost: `later` by itself, when the user may be anywhere, or because it
 * was `earlier` than a press that looked for it and then sent nothing.
 */
export type Found = 'later' | 'earlier';

export interface Payment {
  costType: CostType;
  price: Amount;
}

/** What must happen once, such as a purchase. `sendOrder` sends it. */
export interface Order<Data, Note = undefined> {
  slice: OrderingSlice;
  request: Question;
  /**
   * What is ordered: 'pack 12'. While nobody knows what became of the last order of that name, the next one first
   * looks for it, and sends nothing if that went through or still may. So a new value, such as a price, belongs into
   * the note: one that is still on its way would replace the next. (`changeRosters` sends the last one again instead.)
   */
  name: string;
  /**
   * What `findOut` and `onDone` need to know of the time before the order, or a function that asks for it: then
   * nothing is ordered without an answer. It is kept on the phone, so it must be JSON and hold nothing private.
   */
  note?: Note | ((ask: Ask) => Promise<Note | Overtaken | undefined>);
  /**
   * Looks what became of the order when its answer was lost. Gives what the answer would have told, false when it
   * wasn't carried out, why it can't be any more, and nothing when that can't be told.
   */
  findOut: (ask: Ask, note: Note, isRefused: boolean) => Promise<Data | Overtaken | false | undefined>;
  /** What it costs. */
  payment?: Payment;
  /** `findOut` goes by the payment, and another one of the same price may pass for it. */
  isFoundByPayment?: boolean;
  /** A refusal may mean that it is so already, or that somebody was faster: `findOut` looks then too. */
  looksWhenRefused?: boolean;
  onDone: (data: Data, note: Note, found?: Found) => AppAction;
  /** Of the notice that says why it failed. */
  failedTitle?: string;
  /** Whether the screen is there to say so itself, with what `onFailed` gets. */
  showsFailure?: () => boolean;
  /**
   * The press is over, and nothing is known to have happened, or nothing that the user hasn't been told already.
   * `isRefused`: by the service, so the same press will do no better.
   */
  onFailed?: (reason: string, isRefused: boolean) => void;
  /** Whether the user has chosen something else since: then nobody needs to hear any more that it didn't arrive. */
  isOutdated?: () => boolean;
  /** Has everything read again that the order may have changed, beside the user's coins. */
  refresh?: () => void;
}

import type { Script } from 'node:vm';
import { Phone } from '../../../e2e/phones/phone/Phone';

export function runUntilFirstText(bundle: Script, globals: object = {}): Promise<void> {
  return new Promise((resolve) => {
    const phone = new Phone({
      platform: 'android',
      inspect: ({ kind }) => {
        if (kind !== 'RCTText') return;
        phone.turnOff();
        resolve();
      },
    });
    phone.engine.define(globals);
    phone.open(bundle);
  });
}

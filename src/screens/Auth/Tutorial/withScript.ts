import { createElement, type ReactNode } from 'react';
import type { RegisteredScreen } from '@/navigation/navigator';
import type { TutorialFlow } from '@/routes/auth';
import type { TutorialScript } from './script';

const scripts = {
  streamers: () => import('./scripts/streamers'),
  tierOne: () => import('./scripts/tierOne'),
};

/** A step of a tutorial as a screen: loads its code with what this tutorial shows and says. */
export const withScript =
  <Props extends object>(
    flow: TutorialFlow,
    load: () => Promise<{ default: (props: Props & { script: TutorialScript }) => ReactNode }>,
  ): RegisteredScreen['load'] =>
  async () => {
    const [{ default: Step }, { default: script }] = await Promise.all([load(), scripts[flow]()]);
    return { default: (props: Props) => createElement(Step, { ...props, script }) };
  };

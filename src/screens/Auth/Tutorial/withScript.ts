import { createElement, type ReactNode } from 'react';
import type { RegisteredScreen } from '@/navigation/navigator';
import type { TutorialFlow } from '@/routes/auth';
import type { TutorialScript } from './script';

const scripts = {
  streamers: () => import('./scripts/streamers'),
  tierOne: () => import('./scripts/tierOne'),
};

/** Turns a tutorial step into a screen: loads the step's code together with the tutorial's images and texts. */
export const withScript =
  <Props extends object>(
    flow: TutorialFlow,
    load: () => Promise<{ default: (props: Props & { script: TutorialScript }) => ReactNode }>,
  ): RegisteredScreen['load'] =>
  async () => {
    const [{ default: Step }, { default: script }] = await Promise.all([load(), scripts[flow]()]);
    return { default: (props: Props) => createElement(Step, { ...props, script }) };
  };

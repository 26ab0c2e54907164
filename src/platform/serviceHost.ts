import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string | null };
}

/** The machine that served this code, so that a phone finds the local service too. Without one: the phone itself. */
export function serviceHost(): string {
  const address = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';
  return /^https?:\/\/(\[.*?\]|[^/:]+)/.exec(address)?.[1] ?? 'localhost';
}

import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL: string | null };
}

/**
 * Returns the host of the machine that served this code, where the local service runs too. If the code is part of the
 * installed app, returns "localhost".
 */
export function serviceHost(): string {
  const address = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL ?? '';
  return /^https?:\/\/(\[.*?\]|[^/:]+)/.exec(address)?.[1] ?? 'localhost';
}

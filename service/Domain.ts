import type { Hono } from 'hono';
import type { Api } from './core/api';
import type { Sockets } from './core/sockets';
import type { Tokens } from './core/tokens';
import type { DevTools } from './dev/devTools';
import type { World } from './world/World';

interface ServiceParts {
  world: World;
  api: Api;
  /** Registers everything outside the API, such as web pages, by its full path. */
  web: Hono;
  sockets: Sockets;
  /** Adds tables and tools to the page at `/dev`. */
  dev: DevTools;
  tokens: Tokens;
}

/** One part of the service, such as the market or the chat. `domains/index.ts` lists them all. */
export type Domain = (parts: ServiceParts) => void;

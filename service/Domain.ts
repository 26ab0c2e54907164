import type { Hono } from 'hono';
import type { Api } from './core/api';
import type { Sockets } from './core/sockets';
import type { Tokens } from './core/tokens';
import type { DevTools } from './dev/devTools';
import type { World } from './world/World';

interface ServiceParts {
  world: World;
  api: Api;
  /** Registers web pages and files, by their full path. */
  web: Hono;
  sockets: Sockets;
  /** Adds tables and tools to the page at `/dev`. */
  dev: DevTools;
  tokens: Tokens;
}

/** One part of the service, such as the market or the chat. `domains/index.ts` lists them all. */
export type Domain = (parts: ServiceParts) => void;

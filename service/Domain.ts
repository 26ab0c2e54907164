import type { Hono } from 'hono';
import type { Api } from './core/api';
import type { Sockets } from './core/sockets';
import type { Tokens } from './core/tokens';
import type { DevTools } from './dev/devTools';
import type { World } from './world/World';

/** What a domain is given to add its part of the service to. */
interface ServiceParts {
  world: World;
  /** The calls of the app: each answers in the envelope. */
  api: Api;
  /** Web pages and files, by their whole path. */
  web: Hono;
  sockets: Sockets;
  /** What the development page shows and does. */
  dev: DevTools;
  tokens: Tokens;
}

export type Domain = (parts: ServiceParts) => void;

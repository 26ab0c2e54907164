import { alertData, calls, events, records } from '../promised';
import type { PromisedCall, Shape } from '../promised/Promises';
import { refuse } from './Refusal';

/** What a lean service leaves out or sends beyond the promise, as `Record.field`: `'Card.userId'`. */
export interface LeanOptions {
  /** Optional fields that stay away even where there is a value. */
  without?: readonly string[];
  /** Fields that nobody promises, or not for certain, and that are sent all the same. */
  more?: readonly string[];
}

interface Route {
  method: string;
  parts: string[];
  /** Only calls with this parameter. */
  parameter: string | undefined;
  call: PromisedCall;
}

const ROUTES: Route[] = Object.entries(calls).map(([name, call]) => {
  const [method = '', path = '', parameter] = name.split(' ');
  return { method, parts: path.split('/'), parameter: parameter?.slice(1), call };
});

function routeOf(method: string, path: string, query: URLSearchParams): Route | undefined {
  const asked = path.split('/');
  const isNamed = (part: string) => part.startsWith(':');
  const fits = ({ method: own, parts, parameter }: Route) =>
    own === method &&
    parts.length === asked.length &&
    parts.every((part, place) => isNamed(part) || part === asked[place]) &&
    (parameter === undefined || query.has(parameter));
  // 'packs/user' before 'packs/:id', and of two forms the one with the parameter.
  const vagueness = ({ parts, parameter }: Route) => parts.filter(isNamed).length + (parameter ? 0 : 0.5);
  return ROUTES.filter(fits).sort((one, other) => vagueness(one) - vagueness(other))[0];
}

/** Every call may carry them. */
const COMMON = ['device?', 'categoryId?'];

function parameterFaults(place: string, promised: readonly string[] = [], given: readonly string[] = []) {
  const known = [...promised, ...COMMON].map((name) => name.replace(/\?$/, ''));
  const unknown = given.filter((name) => !known.includes(name));
  const missing = promised.filter((name) => !name.endsWith('?') && !given.includes(name));
  return [
    ...unknown.map((name) => `Nobody promises that ${place} takes "${name}".`),
    ...missing.map((name) => `${place} lacks "${name}".`),
  ];
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Cuts answers down to what is promised, and uses every freedom that is left: optional fields without a value are
 * null, amounts are texts, and a list without a promised order comes the other way round.
 */
export function createLean({ without = [], more = [] }: LeanOptions = {}) {
  const breaches: string[] = [];

  function cutFields(shape: object, value: Record<string, unknown>, name: string) {
    const fields = Object.entries(shape).flatMap(([key, inner]: [string, Shape]) => {
      const field = key.replace(/\?$/, '');
      const path = `${name}.${field}`;
      if (without.includes(path)) return [];
      const isCertain = !key.endsWith('?') && !(typeof inner === 'string' && /^any$|\|null$/.test(inner));
      if (isCertain && field !== '*' && (value[field] ?? null) === null)
        breaches.push(`This service lacks ${path}.`);
      if (field === '*') return Object.entries(value).map(([free, one]) => [free, cut(inner, one, path)]);
      return [[field, cut(inner, value[field], path)]];
    });
    const extra = Object.keys(value).filter((field) => more.includes(`${name}.${field}`));
    return Object.fromEntries([...fields, ...extra.map((field) => [field, value[field]])]);
  }

  /** `name`: what the fields of an object are called by. */
  function cut(shape: Shape, value: unknown, name: string): unknown {
    if (value === undefined || value === null) return null;
    if (typeof shape === 'string') {
      if (shape.endsWith('|null')) return cut(shape.slice(0, -5), value, name);
      if (shape === 'amount') return String(value);
      if (!Object.hasOwn(records, shape)) return value;
      const record = cut(records[shape as keyof typeof records], value, shape);
      return shape === 'ActivityAlert' || shape === 'LiveAlert' ? withCutData(record) : record;
    }
    if (Array.isArray(shape)) {
      if (!Array.isArray(value)) return value;
      const entries = value.map((entry) => cut(shape[0], entry, name));
      return shape.length > 1 ? entries.reverse() : entries;
    }
    return isRecord(value) ? cutFields(shape, value, name) : value;
  }

  function withCutData(alert: unknown) {
    if (!isRecord(alert)) return alert;
    const type = String(alert.alert_type ?? alert.alertType);
    return { ...alert, data: cut(alertData[type] ?? 'any', alert.data, type) };
  }

  return {
    /** What it was asked that nobody promised. */
    breaches,

    /** Refuses calls and parameters that nobody promised. */
    check(request: Request, path: string, body: unknown) {
      const { searchParams } = new URL(request.url);
      const route = routeOf(request.method, path, searchParams);
      const place = `${request.method} ${path}`;
      const faults = route
        ? [
            ...parameterFaults(`the address of ${place}`, route.call.query, [...searchParams.keys()]),
            ...parameterFaults(
              `the body of ${place}`,
              route.call.body,
              isRecord(body) ? Object.keys(body) : [],
            ),
          ]
        : [`Nobody promises ${place}.`];
      breaches.push(...faults);
      if (faults.length) refuse(faults.join(' '));
    },

    /** What a call answers with. */
    answer({ method, url }: Request, path: string, data: unknown): unknown {
      const route = routeOf(method, path, new URL(url).searchParams);
      if (!route) return data;
      const name = `${route.method} ${route.parts.join('/')}`;
      // Of what a change answers nothing is read unless its shape says so.
      return route.call.answer === 'any' && method !== 'GET' ? null : cut(route.call.answer, data, name);
    },

    /** What a live connection sends. */
    message(path: string, message: unknown): unknown {
      if (path === 'rooms') return cut(['ChatMessage'], message, path);
      if (!isRecord(message)) return message;
      const shape = events[String(message.type)];
      return shape ? { ...message, payload: cut(shape, message.payload, path) } : message;
    },
  };
}

export type Lean = ReturnType<typeof createLean>;

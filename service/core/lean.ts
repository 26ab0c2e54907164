import { alertData, calls, events, records } from '../promised';
import type { PromisedCall, Shape } from '../promised/Promises';
import { refuse } from './Refusal';

/** Exceptions for a test, as names of fields: 'Card.userId', or 'GET alerts.total' if the field isn't in a record. */
export interface LeanOptions {
  /** Optional fields to leave out even if they have a value. */
  without?: readonly string[];
  /** Fields to send although the online service doesn't promise them. */
  more?: readonly string[];
}

interface Route {
  method: string;
  parts: string[];
  /** If set, the route is only for requests with this query parameter, because they get a different response. */
  parameter: string | undefined;
  call: PromisedCall;
}

const ROUTES: Route[] = Object.entries(calls).map(([name, call]) => {
  const [method = '', path = '', parameter] = name.split(' ');
  return { method, parts: path.split('/'), parameter: parameter?.slice(1), call };
});

function routeOf(method: string, path: string, query: URLSearchParams): Route | undefined {
  const requested = path.split('/');
  const isNamed = (part: string) => part.startsWith(':');
  const fits = ({ method: own, parts, parameter }: Route) =>
    own === method &&
    parts.length === requested.length &&
    parts.every((part, place) => isNamed(part) || part === requested[place]) &&
    (parameter === undefined || query.has(parameter));
  // The most specific route wins, such as 'GET market/buy ?page' before 'GET market/buy'.
  const wildcardScore = ({ parts, parameter }: Route) => parts.filter(isNamed).length + (parameter ? 0 : 0.5);
  return ROUTES.filter(fits).sort((one, other) => wildcardScore(one) - wildcardScore(other))[0];
}

const COMMON_PARAMETERS = ['device?', 'categoryId?'];

function parameterProblems(place: string, promised: readonly string[] = [], given: readonly string[] = []) {
  const known = [...promised, ...COMMON_PARAMETERS].map((name) => name.replace(/\?$/, ''));
  const unknown = given.filter((name) => !known.includes(name));
  const missing = promised.filter((name) => !name.endsWith('?') && !given.includes(name));
  return [
    ...unknown.map((name) => `"${name}" isn't promised in ${place}.`),
    ...missing.map((name) => `"${name}" is missing in ${place}.`),
  ];
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Reduces responses to what `service/promised` lists, in the most inconvenient form that it allows: missing optional
 * fields are null, amounts are text, and lists without a promised order are reversed.
 */
export function createLean({ without = [], more = [] }: LeanOptions = {}) {
  const breaches: string[] = [];

  function cutFields(shape: object, value: Record<string, unknown>, name: string) {
    const fields = Object.entries(shape).flatMap(([key, inner]: [string, Shape]) => {
      const field = key.replace(/\?$/, '');
      const path = `${name}.${field}`;
      if (without.includes(path)) return [];
      const isRequired = !key.endsWith('?') && !(typeof inner === 'string' && /^any$|\|null$/.test(inner));
      if (isRequired && field !== '*' && (value[field] ?? null) === null)
        breaches.push(`This service lacks ${path}.`);
      if (field === '*') return Object.entries(value).map(([free, one]) => [free, cut(inner, one, path)]);
      return [[field, cut(inner, value[field], path)]];
    });
    const extra = Object.keys(value).filter((field) => more.includes(`${name}.${field}`));
    return Object.fromEntries([...fields, ...extra.map((field) => [field, value[field]])]);
  }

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
    /** Broken promises so far: requests that aren't promised, and promised fields that this service lacks. */
    breaches,

    /** Refuses requests that the online service doesn't promise to accept. */
    check(request: Request, path: string, body: unknown) {
      const { searchParams } = new URL(request.url);
      const route = routeOf(request.method, path, searchParams);
      const place = `${request.method} ${path}`;
      const problems = route
        ? [
            ...parameterProblems(`the query of ${place}`, route.call.query, [...searchParams.keys()]),
            ...parameterProblems(
              `the body of ${place}`,
              route.call.body,
              isRecord(body) ? Object.keys(body) : [],
            ),
          ]
        : [`${place} isn't promised.`];
      breaches.push(...problems);
      if (problems.length) refuse(problems.join(' '));
    },

    answer({ method, url }: Request, path: string, data: unknown): unknown {
      const route = routeOf(method, path, new URL(url).searchParams);
      if (!route) return data;
      const name = `${route.method} ${route.parts.join('/')}`;
      // For calls that change something, the type 'any' means that the app doesn't use the data. So send none.
      return route.call.answer === 'any' && method !== 'GET' ? null : cut(route.call.answer, data, name);
    },

    /** Reduces chat messages and known live events to what the online service promises. */
    message(path: string, message: unknown): unknown {
      if (path === 'rooms') return cut(['ChatMessage'], message, path);
      if (!isRecord(message)) return message;
      const shape = events[String(message.type)];
      return shape ? { ...message, payload: cut(shape, message.payload, path) } : message;
    },
  };
}

export type Lean = ReturnType<typeof createLean>;

import type { Input } from '../core/Input';

/** A field's first value; a list offers its entries. */
type Field = string | number | boolean | readonly string[];

export interface DevAction {
  /** The last part of its address: POST /dev/<name>. */
  name: string;
  title: string;
  fields: Record<string, Field>;
  run: (input: Input) => unknown;
}

/** A table that is always up to date. */
interface DevView {
  /** The last part of its address: GET /dev/<name>. */
  name: string;
  title: string;
  rows: () => readonly object[];
}

export type DevTools = ReturnType<typeof createDevTools>;

export function createDevTools() {
  const actions: DevAction[] = [];
  const views: DevView[] = [];
  return {
    actions,
    views,
    /** Something to do on demand: a form on the page, and a call. */
    action: (name: string, title: string, fields: DevAction['fields'], run: DevAction['run']) =>
      void actions.push({ name, title, fields, run }),
    /** Something to look at. */
    view: (name: string, title: string, rows: DevView['rows']) => void views.push({ name, title, rows }),
  };
}

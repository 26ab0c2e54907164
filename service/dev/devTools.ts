import type { Input } from '../core/Input';

/** The field's initial value, or a list of options to choose from. */
type Field = string | number | boolean | readonly string[];

export interface DevAction {
  /** Last part of the URL: `POST /dev/<name>`. */
  name: string;
  title: string;
  fields: Record<string, Field>;
  run: (input: Input) => unknown;
}

interface DevView {
  /** Last part of the URL: `GET /dev/<name>`. */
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
    /** Adds a tool: a form at `/dev`, and a call for tests. */
    action: (name: string, title: string, fields: DevAction['fields'], run: DevAction['run']) =>
      void actions.push({ name, title, fields, run }),
    /** Adds a table to the page at `/dev`. `rows` is called whenever that page loads. */
    view: (name: string, title: string, rows: DevView['rows']) => void views.push({ name, title, rows }),
  };
}

/*
 * Serves the tools at `/dev`, both as a page for people and as JSON calls for tests. Views and
 * actions are entries in the lists of `dev`: the domains add theirs, `addOwnTools` adds the
 * general ones, and the routes look them up by name at each request. The page draws each view as a
 * table and each action as a form that posts to the same route the tests use.
 */
import type { Hono } from 'hono';
import { html } from 'hono/html';
import type { CallList } from '../core/api';
import { FAULT_KINDS, type Faults } from '../core/faults';
import { Input } from '../core/Input';
import { notFound, refuse } from '../core/Refusal';
import { page } from '../pages/page';
import type { World } from '../world/World';
import type { DevAction, DevTools } from './devTools';

interface Parts {
  web: Hono;
  dev: DevTools;
  world: World;
  faults: Faults;
  calls: CallList['calls'];
  /**
   * This and the next two are callbacks because the skipped time, the lean mode and the running
   * world are variables inside `createService`.
   */
  passTime: (milliseconds: number) => void;
  setLean: (isLean: boolean) => void;
  restart: () => void;
}

/**
 * `null` counts as an object here, so a cell shows it as the text "null", while a missing value is
 * left blank.
 */
const isPrimitive = (value: unknown) => typeof value !== 'object';

function table(rows: readonly object[]) {
  // Rows may have different keys. The columns are their union in order of first appearance: `{id:
  // 1}` and `{id: 2, name: 'a'}` give `id` and `name`, with a blank name in the first row.
  const names = [...new Set(rows.flatMap((row) => Object.keys(row)))];
  if (rows.length === 0) return html`<p class="quiet">Nothing yet.</p>`;
  const cell = (value: unknown) => (isPrimitive(value) ? String(value ?? '') : JSON.stringify(value));
  return html`<table>
    <tr>
      ${names.map((name) => html`<th>${name}</th>`)}
    </tr>
    ${rows.map((row) => {
      const values = new Map(Object.entries(row));
      return html`<tr>
        ${names.map((name) => html`<td>${cell(values.get(name))}</td>`)}
      </tr>`;
    })}
  </table>`;
}

/**
 * A list becomes a select, in which the browser preselects the first option, so the order of the
 * options sets the default.
 */
const field = ([name, first]: [string, DevAction['fields'][string]]) =>
  html`<label
    >${name}
    ${
      typeof first === 'object'
        ? html`<select name="${name}">
            ${first.map((choice) => html`<option>${choice}</option>`)}
          </select>`
        : html`<input name="${name}" value="${String(first)}" autocapitalize="off" />`
    }</label
  >`;

/** Adds the tools that don't belong to a domain. */
function addOwnTools({ dev, world, faults, calls, passTime, setLean, restart }: Parts) {
  const { clock } = world;
  dev.view('faults', 'Active faults', () => faults.list());
  // A test may send only some of the fields, and the form's initial values don't apply to it.
  // That's why the defaults are repeated in the function below, where an unknown kind also becomes
  // 'refuse'.
  dev.action(
    'fault',
    'Make calls fail',
    {
      path: 'spinner',
      kind: FAULT_KINDS,
      error: 'Down for maintenance',
      errorCode: '',
      status: 400,
      seconds: 3,
      times: '',
    },
    (input) =>
      faults.add({
        path: input.text('path') || '*',
        kind: FAULT_KINDS.find((kind) => kind === input.text('kind')) ?? 'refuse',
        error: input.text('error') || 'Something went wrong.',
        errorCode: input.text('errorCode'),
        status: input.number('status') ?? 400,
        seconds: input.number('seconds') ?? 3,
        times: input.number('times'),
      }),
  );
  dev.action('clear-faults', 'Clear all faults', {}, () => faults.clear());
  dev.view('steps', 'Under way', () =>
    clock.pending().map(({ id, name, due }) => ({ id, name, due: new Date(due).toISOString() })),
  );
  dev.action('finish', 'Finish what’s under way now', { id: '' }, (input) =>
    clock.finish(input.number('id')),
  );
  dev.action('pass-time', 'Skip ahead', { minutes: 60 }, (input) => {
    const milliseconds = (input.number('minutes') ?? 0) * 60_000;
    // Starts from the service's clock, so earlier skips count too. A date out of range has the
    // year NaN, for which both comparisons are false; the negated condition below therefore
    // refuses it, whereas `year <= 0 || year >= 10_000` would let it through.
    const year = new Date(clock.now() + milliseconds).getFullYear();
    // Any web page can call this, and an invalid date would crash the service.
    if (!(year > 0 && year < 10_000)) refuse('The year has to stay between 1 and 9999.');
    passTime(milliseconds);
  });
  // Any text but 'no' turns this on, even a missing field.
  dev.action('lean', 'Send only what the online service promises', { lean: ['yes', 'no'] }, (input) =>
    setLean(input.text('lean') !== 'no'),
  );
  dev.view('calls', 'Calls from the app', () => calls);
  dev.action('restart', 'Reset everything', {}, restart);
}

/** Adds the page at `/dev`. Tests call the same tables and tools with `GET /dev/<view>` and `POST /dev/<action>`. */
export function addDevPage(parts: Parts) {
  const { web, dev } = parts;
  addOwnTools(parts);

  web.get('/dev', (context) => {
    // The name in the address is only looked up. The notice shows the title of the action found,
    // and nothing for an unknown name.
    const done = dev.actions.find(({ name }) => name === context.req.query('done'));
    return context.html(
      page(
        'Nuvra service',
        html`${done ? html`<p class="notice">Done: ${done.title}.</p>` : ''}
${dev.views.map(
  ({ title, rows }) => html`<h2>${title}</h2>
              <section>${table(rows())}</section>`,
)}
          <h2>Tools</h2>
          <div class="grid">
            ${dev.actions.map(
              ({ name, title, fields }) => html`<form method="post" action="/dev/${name}">
                <strong>${title}</strong>
                ${Object.entries(fields).map(field)}
                <button>Run</button>
              </form>`,
            )}
          </div>`,
      ),
    );
  });

  web.get('/dev/:name', (context) => {
    const view = dev.views.find(({ name }) => name === context.req.param('name'));
    // `notFound` throws, so for an unknown name no success is sent and `web.onError` writes the
    // response.
    return context.json({ success: true, data: view ? view.rows() : notFound('There is no such list.') });
  });

  web.post('/dev/:name', async (context) => {
    const action = dev.actions.find(({ name }) => name === context.req.param('name'));
    if (!action) return notFound('There is no such action.');
    const isForm = context.req.header('content-type')?.includes('form') ?? false;
    // A missing or broken JSON body becomes an empty object, so that actions without fields can be
    // called with no body.
    const body: unknown = isForm ? await context.req.parseBody() : await context.req.json().catch(() => ({}));
    // An action may be asynchronous or return nothing. JSON would drop an undefined `data`, so it
    // becomes null.
    const data = (await action.run(new Input(body))) ?? null;
    // The 303 makes the browser load the page with GET, so reloading it doesn't run the action
    // again.
    return isForm ? context.redirect(`/dev?done=${action.name}`, 303) : context.json({ success: true, data });
  });
}

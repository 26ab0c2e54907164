/*
 * Wraps a title and some content in a complete HTML document with a dark style sheet inlined.
 * `html` escapes plain strings and leaves content alone that was itself made with `html`.
 */
import { html, raw } from 'hono/html';

/**
 * Derived from `html`, so that a plain string doesn't fit: text has to pass through `html` first,
 * which escapes the values in it.
 */
type Content = ReturnType<typeof html>;

/**
 * Cells don't wrap, so a wide table scrolls inside its `section`. At full width, the body has 1040
 * pixels between its paddings, enough for four grid columns of 250 with gaps of 12 (1036).
 */
const STYLE = `
  :root { color-scheme: dark; }
  * { box-sizing: border-box; }
  body { margin: 0 auto; max-width: 1080px; padding: 24px 20px 64px; background: #0b0c14; color: #d9dbe8;
    font: 15px/1.5 system-ui, sans-serif; }
  h1 { font-size: 26px; color: #fff; } h2 { font-size: 17px; margin: 36px 0 10px; color: #fff; }
  a { color: #6ee7c7; }
  table { border-collapse: collapse; width: 100%; font-size: 13px; }
  th, td { text-align: left; padding: 6px 10px; border-bottom: 1px solid #23263a; white-space: nowrap; }
  th { color: #8f94b2; font-weight: 600; }
  section { max-height: 340px; overflow: auto; }
  strong { display: block; }
  form { background: #151726; border: 1px solid #23263a; border-radius: 10px; padding: 14px; }
  label { display: block; margin: 8px 0; color: #a9aec9; font-size: 13px; }
  input, select, textarea { width: 100%; margin-top: 3px; padding: 8px 10px; border: 1px solid #30344f;
    border-radius: 6px; background: #0b0c14; color: #fff; font: inherit; }
  .check input, input[type=checkbox] { width: auto; }
  button { margin-top: 8px; padding: 9px 16px; border: 0; border-radius: 999px; background: #2dd4a7;
    color: #06231b; font: inherit; font-weight: 700; cursor: pointer; }
  .grid { display: grid; align-items: start; gap: 12px; grid-template-columns: repeat(auto-fill, minmax(250px, 1fr)); }
  .notice { padding: 10px 14px; border-radius: 8px; background: #16352c; color: #9ff0d6; }
  .quiet { color: #8f94b2; }`;

/**
 * The title serves as both the tab's name and the heading, and is escaped in both places.
 */
export const page = (title: string, content: Content) => html`<!doctype html>
  <html lang="en">
    <head>
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      <title>${title}</title>
      <style>
        ${raw(STYLE)}
      </style>
    </head>
    <body>
      <h1>${title}</h1>
      ${content}
    </body>
  </html>`;

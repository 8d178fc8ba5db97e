import {Reply} from '../service/router'

const ESCAPES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

/** Markup that is safe to put into a page. */
class Markup {
  constructor(readonly text: string) {}
}

type Part = Markup | Markup[] | string | number

const toText = (part: Part): string =>
  Array.isArray(part)
    ? part.map(toText).join('')
    : part instanceof Markup
      ? part.text
      : String(part).replace(/[&<>"']/g, character => ESCAPES[character] ?? character)

/** Puts values into markup; a text that comes from outside can never become markup itself. */
export const html = (markup: TemplateStringsArray, ...parts: Part[]) =>
  new Markup(markup.map((text, index) => text + toText(parts[index] ?? '')).join(''))

/** A value for a page's script. */
export const forScript = (value: unknown) =>
  new Markup(JSON.stringify(value).replace(/</g, '\\u003c'))

const STYLE = new Markup(`
  :root {color-scheme: light dark; --ink: #1d2330; --paper: #fff; --quiet: #5d6675; --line: #d9dee7; --accent: #1f69f2}
  @media (prefers-color-scheme: dark) {:root {--ink: #e8ebf2; --paper: #171b24; --quiet: #9aa4b5; --line: #333b4a; --accent: #6c9dff}}
  * {box-sizing: border-box}
  body {margin: 0; background: var(--paper); color: var(--ink); font: 16px/1.5 system-ui, sans-serif}
  main {max-width: 34rem; margin: 0 auto; padding: 2rem 1.25rem}
  h1 {font-size: 1.5rem; line-height: 1.25; margin: 0 0 .75rem}
  h2 {font-size: 1.05rem; margin: 1.5rem 0 .25rem}
  p {margin: 0 0 1rem} .quiet {color: var(--quiet)}
  dl {display: grid; grid-template-columns: auto 1fr; gap: .5rem 1.25rem; margin: 1.25rem 0}
  dt {color: var(--quiet)} dd {margin: 0; overflow-wrap: anywhere}
  button, textarea {font: inherit; border-radius: .5rem; border: 1px solid var(--line); background: none; color: inherit}
  button {display: block; width: 100%; padding: .75rem 1rem; margin: 0 0 .625rem; text-align: left; cursor: pointer}
  button.main {background: var(--accent); border-color: var(--accent); color: var(--paper); text-align: center; font-weight: 600}
  button:disabled {opacity: .5; cursor: default}
  button:focus-visible, textarea:focus-visible {outline: 3px solid var(--accent); outline-offset: 2px}
  textarea {width: 100%; min-height: 8rem; padding: .75rem; margin: 0 0 1rem}
`)

export const page = (title: string, content: Markup, status = 200) =>
  new Reply(
    html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${STYLE}</style>
<main><h1>${title}</h1>${content}</main>
</html>`.text,
    status,
    {'content-type': 'text/html; charset=utf-8'},
  )

import {type AxeResults, source} from 'axe-core'
import type {Page} from 'playwright-core'

/** Rules that report something everywhere, or where nothing is wrong. */
const unfit = [
  // The colours are fixed.
  'color-contrast',
  // This rule takes a count beside a name, or a day in three letters, for words that the name lacks.
  'label-content-name-mismatch',
  // Browsers make scrolling areas reachable by keyboard themselves.
  'scrollable-region-focusable',
  // The web library repeats the role of an element that has it anyway.
  'aria-allowed-role',
]

const run = `axe.run({
  resultTypes: ['violations'],
  iframes: false,
  rules: ${JSON.stringify(Object.fromEntries(unfit.map(rule => [rule, {enabled: false}])))},
})`

/** Finds what keeps users of a screen reader or a keyboard from using the page. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate('"axe" in globalThis'))) await page.evaluate(source)
  const {violations} = await page.evaluate<AxeResults>(run)
  const unseen = await page.evaluate(listUnseen)
  return [
    ...violations.flatMap(({help, nodes}) => nodes.map(({html}) => `${help}: ${html}`)),
    ...unseen.map(name => `Screen readers tell what nobody can see: ${name}`),
  ]
}

/** Texts and spinners that are transparent, and still read out. Runs in the page. */
function listUnseen() {
  // A control may become visible when it gets the focus, and announcements never do.
  const unheard =
    '[inert] *, [aria-hidden=true], [aria-hidden=true] *, [aria-live], button, button *, input, [role=slider] *'
  return [...document.querySelectorAll(`:is([dir=auto], [role=progressbar]):not(${unheard})`)]
    .filter(element => element.checkVisibility({visibilityProperty: true}))
    .filter(element => !element.checkVisibility({opacityProperty: true}))
    .map(element => element.ariaLabel ?? element.textContent)
}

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
  return violations.flatMap(({help, nodes}) => nodes.map(({html}) => `${help}: ${html}`))
}

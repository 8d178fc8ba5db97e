import {type AxeResults, source} from 'axe-core'
import type {Page} from 'playwright-core'

/** What it would find everywhere, or where nothing is wrong. */
const unfit = [
  // The colours are fixed.
  'color-contrast',
  // It takes a count beside a name, or a day in three letters, for words that the name lacks.
  'label-content-name-mismatch',
  // Browsers themselves lead the keyboard to what scrolls.
  'scrollable-region-focusable',
  // The web library repeats the role of an element that has it anyway.
  'aria-allowed-role',
]

const run = `axe.run({
  resultTypes: ['violations'],
  iframes: false,
  rules: ${JSON.stringify(Object.fromEntries(unfit.map(rule => [rule, {enabled: false}])))},
})`

/** What keeps somebody with a screen reader or a keyboard from what the page shows. */
export async function findBarriers(page: Page): Promise<string[]> {
  if (!(await page.evaluate('"axe" in globalThis'))) await page.evaluate(source)
  const {violations} = await page.evaluate<AxeResults>(run)
  return violations.flatMap(({help, nodes}) => nodes.map(({html}) => `${help}: ${html}`))
}

import type {Locator, Page} from 'playwright-core'

import {open, serviceBehind, useApplication} from '../browser/application'
import {eventually, PATIENCE} from '../browser/waiting'
import {type ListedStop, listedStops, toursOf} from './stops'
import {walk} from './walk'

useApplication()

/** The button with which the user keeps what he has entered. A screen without it has no form. */
const KEEP = /^(Add|Apply|Next|Save|Save Password|Update)$/

/** Enters something, and returns how it is taken back. */
type Entry = (control: Locator) => Promise<() => Promise<unknown>>

const fill: Entry = async field => {
  const before = await field.inputValue()
  await field.fill('7')
  return () => field.fill(before)
}

const flip: Entry = async control => {
  await control.press('Space')
  return () => control.press('Space')
}

const moveSlider: Entry = async slider => {
  const [value, lowest] = await Promise.all(
    ['aria-valuenow', 'aria-valuemin'].map(name => slider.getAttribute(name)),
  )
  const [there, back] = value === lowest ? ['ArrowRight', 'ArrowLeft'] : ['ArrowLeft', 'ArrowRight']
  await slider.press(there!)
  return () => slider.press(back!)
}

/** Of several choices, the one before is chosen again. */
const choose: Entry = async control => {
  const button = await control.elementHandle()
  const chosen = await control.page().locator('[role=button][aria-pressed=true]').elementHandles()
  await button!.click()
  return async () => {
    const isLeft = await Promise.all(
      chosen.map(async other => (await other.getAttribute('aria-pressed')) === 'false'),
    )
    await (chosen[isLeft.indexOf(true)] ?? button!).click()
  }
}

/** What can be entered, and how. */
const entries: Record<string, Entry> = {
  'input:not([readonly], [type=checkbox]), textarea': fill,
  '[role=switch]': flip,
  '[role=slider]': moveSlider,
  '[role=button][aria-pressed=false]': choose,
}

/** Whether the browser would ask before it leaves the page. */
const isAsked = (page: Page) =>
  page.evaluate(() => !window.dispatchEvent(new Event('beforeunload', {cancelable: true})))

/** Nothing but the user himself closes the screen, and the browser asks before it leaves the page. */
async function expectKept(page: Page, {name, isModal}: ListedStop) {
  await eventually(async () => {
    if (!(await isAsked(page))) throw new Error('What was entered is no change.')
  })
  if (!isModal) return
  await page.keyboard.press('Escape')
  await page.mouse.click(5, 5)
  if (!(await page.evaluate(() => tourGuide!.listOpen())).includes(name)) {
    throw new Error('A press beside the form, or Escape, has closed it.')
  }
}

test.each(toursOf(listedStops))(
  'whatever $person enters, nobody else discards it, and once it is taken back there is nothing to discard',
  async ({as, stops}) => {
    const page = await open({href: '/?tour=1', as, size: 'tablet'})
    const {begin, visit} = walk(page, serviceBehind())
    await begin()
    const lost: Record<string, string[]> = {}
    for (const stop of stops) {
      let kinds = Object.keys(entries)
      // A new visit for each kind, which begins without the entries of the last one.
      while (kinds.length > 0) {
        let entered = ''
        const found = await visit(stop, async () => {
          const form = page
            .getByRole('main')
            .filter({has: page.getByTestId(stop.name)})
            .last()
          const first = (kind: string) =>
            form.locator(kind).and(page.locator(':not([inert] *)')).first()
          const there = await Promise.all(kinds.map(kind => first(kind).count()))
          const isForm = (await form.getByRole('button', {name: KEEP}).count()) > 0
          const [kind, ...others] = kinds.filter((_, at) => isForm && there[at] === 1)
          kinds = others
          if (!kind) return
          entered = kind
          if (await isAsked(page)) throw new Error('There are changes before anything is entered.')
          const takeBack = await entries[kind]!(first(kind))
          await expectKept(page, stop)
          await takeBack()
          await eventually(async () => {
            if (await isAsked(page))
              throw new Error('What was taken back still counts as a change.')
          })
        })
        if (entered === '') break
        if (found.length > 0) lost[`${stop.name} ${stop.caption ?? ''} ${entered}`] = found
      }
    }
    expect(lost).toEqual({})
  },
  30 * PATIENCE,
)

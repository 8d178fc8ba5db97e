import type {Locator, Page} from 'playwright-core'

import {eventually, restingPlace} from './waiting'

declare global {
  /** Answers when a hand could press the next thing. */
  var handIsReady: () => Promise<void>
}

/** Runs in the page. A hand does not press one thing right after another, which the application takes for a second
 * tap, nor what has only just appeared and does not listen yet. */
export function watchForHands() {
  const controls = 'button, input, [role=button], [role=slider], [role=switch], [role=tab]'
  // What lies over the rest: a screen, a modal or an overlay.
  const layers = '[tabindex="-1"][aria-hidden]'
  let readyAt = 0
  const rest = (duration: number) => {
    readyAt = Math.max(readyAt, performance.now() + duration)
  }
  const restAfterPress = () => rest(550)
  const onClick = () => {
    restAfterPress()
    // A busy page shows late what the press has done.
    requestAnimationFrame(restAfterPress)
  }
  addEventListener('click', onClick, true)
  addEventListener('popstate', () => rest(100))
  new MutationObserver(changes => {
    const added = changes.flatMap(({addedNodes}) => Array.from(addedNodes))
    const hasAny = (wanted: string) =>
      added.some(
        node => node instanceof Element && (node.matches(wanted) || node.querySelector(wanted)),
      )
    // It may have come long after the press that asked for it, and a press right after it counts as a second tap.
    if (hasAny(layers)) rest(350)
    else if (hasAny(controls)) rest(100)
  }).observe(document, {childList: true, subtree: true})

  globalThis.handIsReady = async () => {
    for (let left = 1; left > 0; left = readyAt - performance.now()) {
      await new Promise(resolve => setTimeout(resolve, left))
    }
  }
}

const KEYS = ['fill', 'press', 'pressSequentially']
const PRESSES = ['click', 'dblclick', 'tap', ...KEYS]
let isTaught = false

/** A page that is being left has no hand to wait for. */
const waitForHand = (page: Page) => page.evaluate(() => handIsReady()).catch(() => {})

/** Has every press on a control or on the browser's back button wait for its turn, and whoever measures where the mouse
 * is to go. The mouse and the keyboard themselves stay as quick as a test wants them. */
export function pressAsHandsDo(page: Page) {
  if (isTaught) return
  isTaught = true
  const locators = Object.getPrototypeOf(page.locator('html'))
  for (const name of [...PRESSES, 'boundingBox']) {
    const act: (...given: unknown[]) => Promise<unknown> = locators[name]
    locators[name] = async function (this: Locator, ...given: unknown[]) {
      // It may appear only now.
      if (name !== 'boundingBox') await this.waitFor()
      await waitForHand(this.page())
      if (KEYS.includes(name)) await canTakeKeys(this)
      return act.apply(this, given)
    }
  }
  const pages = Object.getPrototypeOf(page)
  const {goBack} = pages
  pages.goBack = async function (this: Page, ...given: unknown[]) {
    await waitForHand(this)
    return goBack.apply(this, given)
  }
}

/** A click waits until what covers its place is gone. What is typed would go elsewhere. */
const canTakeKeys = (input: Locator) =>
  eventually(async () => {
    if (await input.evaluate(node => node.closest('[inert]') !== null)) {
      throw new Error('Something lies over the input')
    }
  })

interface Place {
  x: number
  y: number
}

async function middleOf(control: Locator): Promise<Place> {
  const {height, width, x, y} = await restingPlace(control)
  return {x: x + width / 2, y: y + height / 2}
}

/** Taps the same place twice, as fast as impatient fingers do. However long the page takes to answer the first tap, the
 * second one comes when what `seen` waits for is there, and looks as if it came a quarter of a second later. */
export async function tapTwice(page: Page, target: Locator | Place, seen: () => Promise<unknown>) {
  const place = 'x' in target ? target : await middleOf(target)
  await waitForHand(page)
  const fingers = await page.context().newCDPSession(page)
  const now = await page.evaluate(() => (performance.timeOrigin + performance.now()) / 1000)
  const tap = async (timestamp: number, aside: number) => {
    const touchPoints = [{x: place.x + aside, y: place.y + aside}]
    await fingers.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints, timestamp})
    await fingers.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: [], timestamp})
  }
  await tap(now, 0)
  await seen()
  await tap(now + 0.25, 3)
}

/** Takes hold of a row with the mouse, and answers with where. A hand sees whether the row is lifted, and takes it once
 * more if not. */
export async function liftRow(page: Page, row: Locator) {
  // A busy page lifts it late, and would never do so for a hand that always lets go too early.
  for (let patience = 10; ; patience *= 2) {
    const {height, width, x, y} = await restingPlace(row)
    const held = {x: x + 5, y: y + height / 2}
    await page.mouse.move(held.x, held.y)
    await page.mouse.down()
    for (let look = 0; look < patience; look++) {
      await page.waitForTimeout(50)
      if ((await row.boundingBox())!.width > width) return held
    }
    await page.mouse.up()
  }
}

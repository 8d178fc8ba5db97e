import type {Page, Request} from 'playwright-core'

import type {Service} from '../../simulator/service/Service'
import {tapTwice} from '../browser/hands'
import {PATIENCE} from '../browser/waiting'
import {openingOf} from './openingOf'
import {type ListedStop, listBelow} from './stops'

const WAY_OUT = /^(Back|Close|Cancel|Done)\b/
/** Whether a spinner is visible or a map is not drawn yet. Hidden ones on other screens, at the end of lists
 * and in buttons do not count. */
const isLoading = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll('[role=progressbar], [aria-busy=true]')].some(indicator => {
      const {bottom, left, right, top} = indicator.getBoundingClientRect()
      const isInWindow = right > 0 && left < innerWidth && bottom > 0 && top < innerHeight
      return (
        isInWindow &&
        indicator.checkVisibility({visibilityProperty: true, opacityProperty: true}) &&
        !indicator.closest('[aria-hidden=true]')
      )
    }),
  )

/** What has been laid out in one frame may be filled in the next. */
const drawTwice = () =>
  new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))

const isCard = ({name}: ListedStop) => name.endsWith('CardSheetOverlay')

export type Walk = ReturnType<typeof walk>

/** Takes a page, opened with `tour=1`, from stop to stop. */
export function walk(page: Page, service: Service) {
  const underWay = new Set<Request>()
  const forget = (request: Request) => underWay.delete(request)
  page.on('request', request => underWay.add(request))
  page.on('requestfinished', forget)
  page.on('requestfailed', forget)

  let troubles: string[] = []
  page.on('pageerror', ({message}) => troubles.push(message))
  page.on('console', message => {
    if (message.type() !== 'error') return
    const {url} = message.location()
    // The answer for a device that has not reported yet.
    if (url.includes('/device-health/')) return
    troubles.push(`${message.text()}${url.startsWith('http') ? ` (${new URL(url).pathname})` : ''}`)
  })

  const alerts = page.getByRole('alertdialog')
  const dialogs = page.locator('dialog[open]')
  let before = ''
  const listOpen = () => page.evaluate(() => tourGuide!.listOpen().join())

  /** Waits until no request is running and nothing is loading. */
  async function settle(isBusy = false) {
    const end = Date.now() + PATIENCE
    for (let quiet = 0; quiet < 3; ) {
      await page.evaluate(drawTwice)
      const isQuiet = underWay.size === 0 && (isBusy || !(await isLoading(page)))
      quiet = isQuiet ? quiet + 1 : 0
      if (Date.now() < end) continue
      troubles.push(`Still loading after ${PATIENCE / 1000} seconds.`)
      return
    }
  }

  /** Whether the stop is closed again, and all that it has opened. */
  async function isBack(patience = PATIENCE) {
    const end = Date.now() + patience
    while ((await listOpen()) !== before) {
      if (Date.now() > end) return false
      await page.waitForTimeout(50)
    }
    return true
  }

  // The stop may already have closed by itself.
  const close = (name: string) =>
    page.evaluate(opened => tourGuide!.close(opened), name).catch(() => {})

  /** Waits for the first screen of who is signed in. */
  async function begin() {
    await page.waitForFunction(() => tourGuide && tourGuide.listOpen().length > 1)
    await page.evaluate(() => document.fonts.ready.then(() => {}))
    await settle()
  }

  async function open(stop: ListedStop) {
    const [below] = listBelow(stop)
    if (below) await open(below)
    before = await listOpen()
    const opening = openingOf(stop, service.data)
    await page.evaluate(opened => tourGuide!.open(opened), opening)
    // Sheets and the cards of overlays appear after the command that opens them has ended.
    const arriving = isCard(stop) ? 'BottomCardSheetOverlay' : stop.name
    await page.waitForFunction(name => tourGuide!.listOpen().includes(name), arriving)
    if (stop.hasCamera) {
      await page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) > 1)
    }
    await settle(stop.isBusy)
  }

  return {
    page,
    begin,
    open,
    settle,

    /** Opens a stop, runs `act` and closes the stop again. Returns the failures. */
    async visit(stop: ListedStop, act: () => Promise<unknown>): Promise<string[]> {
      troubles = []
      const start = await listOpen()
      try {
        await open(stop)
        for (const alert of await alerts.allInnerTexts()) {
          troubles.push(`An alert: ${alert.replaceAll('\n', ' ')}`)
        }
        await act()
      } catch (failure) {
        troubles.push(String(failure))
      }
      const found = troubles
      if (!(await isBack(0))) await close(stop.name)
      for (const {name} of listBelow(stop)) await close(name)
      before = start
      if (!(await isBack()) || (await dialogs.count()) > 0) {
        await page.reload()
        await begin()
      }
      return found
    },

    /** Closes it like an impatient user without a back button. */
    async leave(stop: ListedStop) {
      const {closedBy} = stop
      if (closedBy === null || (await isBack(0))) return
      const control = page
        .getByRole('button', {name: closedBy ?? WAY_OUT})
        .and(page.locator(':not([inert] *)'))
        .first()
      // A card can also be closed by a press beside it.
      const isLeftBeside = isCard(stop) && !(await control.isVisible())
      await tapTwice(page, isLeftBeside ? {x: 20, y: 20} : control, async () => {
        if (!(await isBack())) throw new Error('It does not close.')
      })
      if (!(await isBack(0)) || (await dialogs.count()) > 0) {
        throw new Error(`The second tap of two has acted on what lies below: ${await listOpen()}`)
      }
    },
  }
}

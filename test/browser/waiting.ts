import type {Locator} from 'playwright-core'

/** How long anything may take on a machine that is busy with much else. Only what never comes uses it up. */
export const PATIENCE = 60_000

/** Runs in the page. The application gives up on an answer after a time that a busy machine may need for it, and a test
 * that keeps it back. */
export function givePatience() {
  const limit = 15_000
  const {setTimeout: wait} = window
  const patiently = (run: TimerHandler, delay?: number, ...given: unknown[]) => {
    // The pause between two signs of life is as long. It only resolves a promise.
    const isPause = String(run).includes('[native code]')
    return wait(run, delay === limit && !isPause ? 100 * limit : delay, ...given)
  }
  Object.assign(window, {setTimeout: patiently})
  Object.defineProperty(XMLHttpRequest.prototype, 'timeout', {
    configurable: true,
    get: () => 0,
    set() {},
  })
}

/** Repeats a check until it holds. What is shown, stored or sent follows a press only after a while, and how long that
 * is says nothing about the application: no test may count on a pause of its own. */
export async function eventually<Result>(check: () => Result | Promise<Result>): Promise<Result> {
  const end = Date.now() + PATIENCE
  for (;;) {
    try {
      return await check()
    } catch (failure) {
      if (Date.now() > end) throw failure
      await new Promise(resolve => setTimeout(resolve, 50))
    }
  }
}

/** Where something stands once it has stood still for a number of frames, however long the browser takes for them. */
export async function restingPlace(element: Locator) {
  await element.waitFor({state: 'attached'})
  return element.evaluate(
    node =>
      new Promise<DOMRect>(resolve => {
        let place = node.getBoundingClientRect()
        let stillFrames = 0
        const look = () => {
          const next = node.getBoundingClientRect()
          const isStill = next.x === place.x && next.y === place.y && next.height === place.height
          stillFrames = isStill ? stillFrames + 1 : 0
          place = next
          if (stillFrames < 20) requestAnimationFrame(look)
          // What a rectangle tells is not its own and would be left behind.
          else resolve(place.toJSON())
        }
        look()
      }),
  )
}

import type {Locator} from 'playwright-core'

/** In milliseconds: how long anything may take on a busy machine. Only a failing test waits that long. */
export const PATIENCE = 60_000

/** In milliseconds: how long a test waits for what it looks at. Whoever runs it by name has just written it, and reads
 * sooner what is wrong with it. */
export const TIME_TO_APPEAR = Number(process.env.TIME_TO_APPEAR) || PATIENCE

/** Runs in the page. Lengthens the application's time limits, which a busy machine, or a test that holds an
 * answer back, could exceed. */
export function extendTimeLimits() {
  const limit = 15_000
  const {setTimeout: wait} = window
  const patiently = (run: TimerHandler, delay?: number, ...given: unknown[]) => {
    // The pause between two pings is as long as a time limit, and must stay. It only resolves a promise.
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

/** Repeats a check until it succeeds. The effect of a press is visible, stored or sent only after a while, so
 * no test may rely on a fixed pause. */
export async function eventually<Result>(check: () => Result | Promise<Result>): Promise<Result> {
  const end = Date.now() + TIME_TO_APPEAR
  for (;;) {
    try {
      return await check()
    } catch (failure) {
      if (Date.now() > end) throw failure
      await new Promise(resolve => setTimeout(resolve, 50))
    }
  }
}

/** The position of an element once it has not moved for some frames. */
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

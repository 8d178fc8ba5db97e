import {readFileSync} from 'node:fs'

import {eventually} from '../browser/waiting'
import type {Place, Tab} from './Tab'

const library = readFileSync(
  require.resolve('@testing-library/dom/dist/@testing-library/dom.umd.min.js'),
  'utf8',
)

/** Resolves once the page has drawn a few frames. */
const someFrames = `new Promise(resolve => {
  const wait = frames => (frames > 0 ? requestAnimationFrame(() => wait(frames - 1)) : resolve())
  wait(4)
})`

/** Finds things in a page by role and name, and presses them. */
export function createHand(tab: Tab) {
  /** Where something can be pressed. What is only to be seen may lie below the part of its button that hears presses. */
  async function find(query: string, isToPress: boolean) {
    if (!(await tab.read('Boolean(globalThis.TestingLibraryDom)'))) {
      await tab.read(`void (0, eval)(${JSON.stringify(library)})`)
    }
    const found = await tab.read<Place | string>(`(() => {
      const {configure, screen} = globalThis.TestingLibraryDom
      configure({getElementError: message => new Error(message)})
      try {
        const isInSight = ({height, width, x, y}) =>
          x >= 0 && y >= 0 && x + width <= innerWidth && y + height <= innerHeight
        const element = screen.${query}.find(one => isInSight(one.getBoundingClientRect()))
        if (!element) return 'out of sight'
        const {height, width, x, y} = element.getBoundingClientRect()
        const middle = {x: x + width / 2, y: y + height / 2}
        const top = document.elementFromPoint(middle.x, middle.y)
        if (!${isToPress}) return middle
        if (document.documentElement.dataset.ignoresPresses !== undefined) return 'not yet'
        return element.contains(top) ? middle : 'below ' + (top && top.outerHTML.slice(0, 200))
      } catch (failure) {
        return String(failure.message).slice(0, 500)
      }
    })()`)
    if (typeof found === 'string') throw new Error(`${query}: ${found}`)
    return found
  }
  async function press(query: string) {
    const look = () => eventually(() => find(query, true))
    let place = await look()
    // It may still be on its way. On a busy machine two looks can fall into the same frame, however long the pause.
    for (let last: Place | undefined; last?.x !== place.x || last.y !== place.y; ) {
      last = place
      await tab.read(someFrames)
      place = await look()
    }
    await tab.tap(place)
  }
  const byRole = (role: string, name: string) =>
    `getAllByRole(${JSON.stringify(role)}, {name: ${JSON.stringify(name)}})`
  return {
    see: (text: string) => eventually(() => find(`getAllByText(${JSON.stringify(text)})`, false)),
    press: (name: string, role = 'button') => press(byRole(role, name)),
    async fillIn(placeholder: string, text: string) {
      await press(`getAllByPlaceholderText(${JSON.stringify(placeholder)})`)
      await tab.type(text)
    },
  }
}

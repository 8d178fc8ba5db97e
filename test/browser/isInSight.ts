import type {Locator} from 'playwright-core'

/** Whether nothing covers the end of an element or cuts it off. */
export const isInSight = (element: Locator) =>
  element.evaluate(node => {
    const {bottom, left} = node.getBoundingClientRect()
    return node.contains(document.elementFromPoint(left + 5, bottom - 5))
  })

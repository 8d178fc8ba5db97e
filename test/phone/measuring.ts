import type {Callable, Engine} from './Engine'
import type {Place} from './places'

/** How the application asks where its views are. The phone answers at once. */
export function createMeasuring(
  main: Engine,
  placeOf: (node: object) => Place,
  offsetOf: (node: object) => {x: number; y: number},
) {
  return {
    measure(node: object, answer: Callable) {
      const {height, pageX, pageY, width, x, y} = placeOf(node)
      answer(x, y, width, height, pageX, pageY)
    },
    measureInWindow(node: object, answer: Callable) {
      const {height, pageX, pageY, width} = placeOf(node)
      answer(pageX, pageY, width, height)
    },
    measureLayout(node: object, other: object, _fail: Callable, answer: Callable) {
      const {height, pageX, pageY, width} = placeOf(node)
      const from = placeOf(other)
      answer(pageX - from.pageX, pageY - from.pageY, width, height)
    },
    getScrollPosition(node: object) {
      const {x, y} = offsetOf(node)
      return main.copy([x, y])
    },
    getBoundingClientRect(node: object) {
      const {height, pageX, pageY, width} = placeOf(node)
      return main.copy([pageX, pageY, width, height])
    },
  }
}

import type {Fields} from './Engine'
import type {View} from './views'

/** In milliseconds: what has not moved for so long is told to React. */
const REST = 1000

/** What animations have set, until React has it too (`AnimatedPropsRegistry`). */
export function createSettled(forget: (view: View) => void) {
  const views = new Map<number, {view: View; at: number}>()
  const told = new Set<number>()
  /** Those that have moved since React was told. */
  const stale = new Set<number>()
  return {
    add(view: View) {
      views.set(view.tag, {view, at: performance.now()})
      if (told.delete(view.tag)) stale.add(view.tag)
    },
    /** React asks for them twice a second. Once it has a value, the animation's own is dropped. */
    take(): {viewTag: number; styleProps: Fields}[] {
      const news = []
      for (const [tag, {at, view}] of views) {
        if (told.has(tag)) {
          views.delete(tag)
          forget(view)
          continue
        }
        const isAtRest = at < performance.now() - REST
        if (!isAtRest && !stale.has(tag)) continue
        if (isAtRest) told.add(tag)
        stale.delete(tag)
        news.push({viewTag: tag, styleProps: {...view.animated}})
      }
      return news
    },
  }
}

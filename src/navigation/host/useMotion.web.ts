import {useEffect, useState} from 'react'

import {transitionDuration} from '@/platform/motion/motion'

interface Keyed {
  key: number
}

export type Phase = 'still' | 'entering' | 'leaving'

interface Movement<Item> {
  item: Item
  phase: Phase
}

/** Finds what moves between two lists of layers: a layer added on top, or the top one removed. Other changes,
 * such as a replaced stack, are not animated. */
export function movementBetween<Item extends Keyed>(
  before: readonly Item[],
  after: readonly Item[],
): Movement<Item> | null {
  const isIn = (items: readonly Item[], item: Item | undefined) =>
    item === undefined || items.some(({key}) => key === item.key)
  const was = before.at(-1)
  const is = after.at(-1)
  if (is && !isIn(before, is) && isIn(after, was)) return {item: is, phase: 'entering'}
  if (was && !isIn(after, was) && isIn(before, is)) return {item: was, phase: 'leaving'}
  return null
}

/** The layers to draw, including one that still slides out. */
export function useMotion<Item extends Keyed>(items: readonly Item[]): readonly Movement<Item>[] {
  const [drawn, setDrawn] = useState(items)
  const [moving, setMoving] = useState<Movement<Item> | null>(null)
  if (drawn !== items) {
    setDrawn(items)
    if (drawn.at(-1)?.key !== items.at(-1)?.key) setMoving(movementBetween(drawn, items))
  }

  useEffect(() => {
    if (moving?.phase !== 'leaving') return
    const timer = setTimeout(() => setMoving(null), transitionDuration())
    return () => clearTimeout(timer)
  }, [moving])

  const layers = items.map(item => {
    const phase: Phase = item.key === moving?.item.key ? moving.phase : 'still'
    return {item, phase}
  })
  return moving?.phase === 'leaving' ? [...layers, moving] : layers
}

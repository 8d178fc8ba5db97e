import {useEffect, useImperativeHandle, useRef} from 'react'

import {useEnclosingSheet, useListOffset} from './enclosingSheet'
import type {ListInstance, SheetScrollAreaProps} from './SheetScrollArea.types'
import {isAtTop} from './snapping'

/** In milliseconds. One turn of the wheel sends events for a while. */
const REST_BETWEEN_STEPS = 400

/** A scrolling list that fills a sheet. It scrolls only while the sheet is fully open; pulling at the list's
 * top moves the sheet down. */
export function SheetScrollArea<List extends ListInstance>({
  children,
  initialOffset,
  ref,
}: SheetScrollAreaProps<List>) {
  useListOffset(initialOffset)
  const area = useRef<HTMLDivElement>(null)
  const {isOnList, listOffset, sheet} = useEnclosingSheet()
  useImperativeHandle(ref, () => ({
    scrollTo(offset) {
      const list = area.current?.firstElementChild
      if (list) list.scrollTop = offset
    },
  }))

  useEffect(() => {
    const element = area.current
    if (!element) return
    const isSheetAtTop = () => isAtTop(sheet.animatedSnapPosition.get(), sheet.snapPoints.get())

    const onScroll = ({target}: Event) => {
      if (target instanceof HTMLElement) listOffset.set(target.scrollTop)
    }
    const onPointerDown = ({target}: PointerEvent) => {
      listOffset.set(scrollerOf(target, element)?.scrollTop ?? 0)
      isOnList.set(true)
    }
    const onPointerEnd = () => isOnList.set(false)

    let start = 0
    const onTouchStart = ({touches}: TouchEvent) => {
      start = touches[0]?.clientY ?? 0
    }
    const onTouchMove = (event: TouchEvent) => {
      const isPulledDown = (event.touches[0]?.clientY ?? 0) > start
      const isForSheet = !isSheetAtTop() || (isPulledDown && listOffset.get() <= 0)
      // Otherwise the browser would scroll the list, and the sheet would receive no more movements.
      if (isForSheet && event.cancelable) event.preventDefault()
    }

    let steppedAt = Number.NEGATIVE_INFINITY
    const onWheel = (event: WheelEvent) => {
      if (isSheetAtTop() || Math.abs(event.deltaX) > Math.abs(event.deltaY)) return
      event.preventDefault()
      if (event.timeStamp - steppedAt < REST_BETWEEN_STEPS) return
      steppedAt = event.timeStamp
      const index = Math.round(sheet.animatedIndex.get()) + Math.sign(event.deltaY)
      if (index >= 0) sheet.snapToIndex(index)
    }

    const listening = new AbortController()
    const {signal} = listening
    element.addEventListener('scroll', onScroll, {capture: true, signal})
    element.addEventListener('pointerdown', onPointerDown, {capture: true, signal})
    window.addEventListener('pointerup', onPointerEnd, {signal})
    window.addEventListener('pointercancel', onPointerEnd, {signal})
    element.addEventListener('touchstart', onTouchStart, {passive: true, signal})
    element.addEventListener('touchmove', onTouchMove, {passive: false, signal})
    element.addEventListener('wheel', onWheel, {passive: false, signal})
    return () => listening.abort()
  }, [isOnList, listOffset, sheet])

  return (
    <div ref={area} style={{display: 'contents'}}>
      {children({})}
    </div>
  )
}

function scrollerOf(target: EventTarget | null, area: Element): Element | null {
  let element = target instanceof Element ? target : null
  while (element && element !== area) {
    if (element.scrollHeight > element.clientHeight && isScrollable(element)) return element
    element = element.parentElement
  }
  return null
}

const isScrollable = (element: Element) => /auto|scroll/.test(getComputedStyle(element).overflowY)

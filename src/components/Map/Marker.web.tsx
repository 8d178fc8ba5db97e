import {
  type CSSProperties,
  useCallback,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import {useAnimatedReaction} from 'react-native-reanimated'

import {MarkerContext} from './browser/markerContext'
import type {PlacedElement} from './browser/pane'
import {useSurface} from './browser/surface'
import {usePress} from './browser/usePress'
import type {MapPoint, MarkerProps} from './map.types'
import {useGlide} from './useGlide'

const MIDDLE = {x: 0.5, y: 0.5}
/** The z-index of a marker with an open callout. */
const TOP = 2_000_000_000

/** A view at a coordinate of the map. */
export function Marker(props: MarkerProps) {
  const {accessibilityLabel, animatedProps, children, coordinate, onPress, ref} = props
  const {pane, presses} = useSurface()
  const root = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<HTMLElement | null>(null)
  const [callouts, setCallouts] = useState(0)
  const [isOpen, setIsOpen] = useState(false)
  const glided = useGlide(coordinate, props.coordinateAnimationDuration ?? 0)

  const look = () => {
    const moved = animatedProps?.get().coordinate
    return {coordinate: moved ?? glided.get(), isGliding: moved !== undefined}
  }
  const drawn = useRef('')
  const put = ({x, y}: MapPoint) => {
    if (!root.current || !content.current) return
    const {anchor = MIDDLE, rotation = 0, zIndex = 0} = {...props, ...animatedProps?.get()}
    const [left, top] = [anchor.x * 100, anchor.y * 100]
    const place = `translate(${x.toFixed(2)}px, ${y.toFixed(2)}px) translate(${-left}%, ${-top}%)`
    // Called in every frame, and setting an unchanged style takes time too.
    const next = [place, isOpen, rotation, zIndex].join()
    if (next === drawn.current) return
    drawn.current = next
    root.current.style.transform = place
    root.current.style.zIndex = String(isOpen ? TOP : zIndex)
    Object.assign(content.current.style, {
      // Every element with a transform costs time in each frame of a moving map, even if it is not rotated.
      transform: rotation === 0 ? '' : `rotate(${rotation}deg)`,
      transformOrigin: `${left}% ${top}%`,
    })
  }
  const latest = useRef({look, put})
  const standing = useRef<PlacedElement>(null)
  useLayoutEffect(() => {
    latest.current = {look, put}
    standing.current?.update()
  })
  useLayoutEffect(() => {
    const stood = pane.keepAtCoordinate({
      look: () => latest.current.look(),
      put: point => latest.current.put(point),
      updateSight(isInSight) {
        if (root.current && root.current.inert === isInSight) root.current.inert = !isInSight
      },
    })
    standing.current = stood
    return stood.stop
  }, [pane])
  useAnimatedReaction(
    () => [glided.get(), animatedProps?.get()],
    () => standing.current?.update(),
    [glided, animatedProps],
  )

  const closeCallout = useCallback(() => setIsOpen(false), [])
  const openCallout = () => {
    presses.openCallout(closeCallout)
    setIsOpen(true)
  }
  useImperativeHandle(ref, () => ({showCallout: openCallout}))

  const isPressable = onPress !== undefined || callouts > 0
  const press = () => {
    onPress?.({coordinate: animatedProps?.get().coordinate ?? coordinate})
    if (callouts > 0) openCallout()
    else presses.closeCallout()
  }
  const pressProps = usePress(content, isPressable ? press : undefined)

  const context = useMemo(
    () => ({
      isOpen,
      place,
      addCallout() {
        setCallouts(count => count + 1)
        return () => setCallouts(count => count - 1)
      },
    }),
    [isOpen, place],
  )
  return (
    <div ref={root} style={rootStyle} onKeyDown={event => event.key === 'Escape' && closeCallout()}>
      <div
        ref={content}
        role={accessibilityLabel && 'img'}
        aria-label={accessibilityLabel}
        {...pressProps}
      >
        <div style={isPressable ? pressableStyle : contentStyle}>
          <MarkerContext value={context}>{children}</MarkerContext>
        </div>
      </div>
      <div ref={setPlace} style={calloutStyle} />
    </div>
  )
}

/** What lies below stays pressable, except under parts that take presses themselves. */
const rootStyle: CSSProperties = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: 'max-content',
  pointerEvents: 'none',
}
const contentStyle: CSSProperties = {display: 'contents'}
/** Has no box of its own, so that only presses on the visible content count. */
const pressableStyle: CSSProperties = {
  ...contentStyle,
  cursor: 'pointer',
  pointerEvents: 'auto',
}
const calloutStyle: CSSProperties = {
  pointerEvents: 'auto',
  position: 'absolute',
  bottom: '100%',
  left: '50%',
  width: 'max-content',
  transform: 'translateX(-50%)',
}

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
import {useSurface} from './browser/surface'
import {usePress} from './browser/usePress'
import type {MarkerProps} from './map.types'
import {useGlide} from './useGlide'

const MIDDLE = {x: 0.5, y: 0.5}
/** A marker comes above all others while its callout is open. */
const TOP = 2_000_000_000

/** Stands on a place of the map. */
export function Marker(props: MarkerProps) {
  const {accessibilityLabel, animatedProps, children, coordinate, onPress, ref} = props
  const {pane, presses} = useSurface()
  const root = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  const [place, setPlace] = useState<HTMLElement | null>(null)
  const [callouts, setCallouts] = useState(0)
  const [isOpen, setIsOpen] = useState(false)
  const glided = useGlide(coordinate, props.coordinateAnimationDuration ?? 0)

  const draw = () => {
    if (!root.current || !content.current) return
    const drawn = {...props, coordinate: glided.get(), ...animatedProps?.get()}
    const {anchor = MIDDLE, opacity = 1, rotation = 0, zIndex = 0} = drawn
    const {x, y} = pane.pointFor(drawn.coordinate)
    const [left, top] = [anchor.x * 100, anchor.y * 100]
    root.current.style.transform = `translate(${x}px, ${y}px) translate(${-left}%, ${-top}%)`
    root.current.style.zIndex = String(isOpen ? TOP : zIndex)
    Object.assign(content.current.style, {
      opacity,
      transform: `rotate(${rotation}deg)`,
      transformOrigin: `${left}% ${top}%`,
    })
  }
  const latestDraw = useRef(draw)
  useLayoutEffect(() => {
    latestDraw.current = draw
    draw()
  })
  useLayoutEffect(() => pane.keepPlaced(() => latestDraw.current()), [pane])
  useAnimatedReaction(
    () => [glided.get(), animatedProps?.get()],
    () => latestDraw.current(),
    [glided, animatedProps],
  )

  const closeCallout = useCallback(() => setIsOpen(false), [])
  const openCallout = () => {
    presses.openCallout(closeCallout)
    setIsOpen(true)
  }
  useImperativeHandle(ref, () => ({showCallout: openCallout, hideCallout: closeCallout}))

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
      <div ref={content} aria-label={accessibilityLabel} {...pressProps}>
        <div style={isPressable ? pressableStyle : contentStyle}>
          <MarkerContext value={context}>{children}</MarkerContext>
        </div>
      </div>
      <div ref={setPlace} style={calloutStyle} />
    </div>
  )
}

/** What lies below can be pressed through all that takes no presses itself. */
const rootStyle: CSSProperties = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: 'max-content',
  pointerEvents: 'none',
}
const contentStyle: CSSProperties = {display: 'contents'}
/** Without a box of its own: a press beside what is drawn is not the marker's. */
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

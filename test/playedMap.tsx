import {type ReactNode, useEffect, useImperativeHandle, useRef, useState} from 'react'

import {createMapHandle} from '@/components/Map/browser/mapHandle'
import type {Pane} from '@/components/Map/browser/pane'
import type {Shape} from '@/components/Map/browser/shapes'
import {type Surface, SurfaceContext} from '@/components/Map/browser/surface'
import type {Coordinate, PlatformMapProps} from '@/components/Map/map.types'

/** As real maps do. */
function refuseNonsense(numbers: readonly unknown[]) {
  if (!numbers.every(Number.isFinite)) throw new Error(`There is no place ${numbers.join()}`)
}

const pointFor = ({latitude, longitude}: Coordinate) => {
  refuseNonsense([latitude, longitude])
  return {x: longitude, y: latitude}
}

const nothing = () => {}

export const baseMapAhead = {describe: nothing, fetchTiles: nothing}

const pane: Pane = {
  element: document.body,
  pointFor,
  keepPlaced(place) {
    place()
    return nothing
  },
  keepAtCoordinate(item) {
    const update = () => item.put(pointFor(item.look().coordinate))
    update()
    return {update, stop: nothing}
  },
}
/** The lines and areas on all maps. */
export const drawnShapes = new Map<string, Shape>()

const surface: Omit<Surface, 'map'> = {
  pane,
  shapes: {
    set(_group, id, shape) {
      refuseNonsense(shape.geometry.coordinates.flat(3))
      drawnShapes.set(id, shape)
    },
    listen: nothing,
    delete: (_group, id) => void drawnShapes.delete(id),
    press: nothing,
  },
  icons: {show: nothing, clear: nothing, at: () => undefined, press: nothing},
  presses: {
    on: () => nothing,
    isPressable: () => false,
    deliver: () => false,
    openCallout: nothing,
    closeCallout: nothing,
  },
}

/** For tests without a browser: it draws nothing, but what lies on it is there. */
export function PlatformMap({children, onMapLoaded, onMapReady, ref}: PlatformMapProps) {
  const [{handle}] = useState(createMapHandle)
  useImperativeHandle(ref, () => handle, [handle])
  const tellOnce = useRef(() => {
    onMapReady?.()
    onMapLoaded?.()
  })
  useEffect(() => tellOnce.current(), [])
  return <SurfaceContext value={surface as Surface}>{children}</SurfaceContext>
}

/** Open from the beginning. */
export const Callout = ({children}: {children: ReactNode}) => children

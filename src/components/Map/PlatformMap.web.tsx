import type {Map as BrowserMap} from 'maplibre-gl'
import {useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState} from 'react'
import {createPortal} from 'react-dom'
import {StyleSheet, View} from 'react-native'
import {useAnimatedReaction} from 'react-native-reanimated'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {Logger} from '@/platform/logger/Logger'
import {useOnServiceReachable} from '@/state/apiHealth/useOnServiceReachable'

import {baseMapColors} from './browser/baseMapColors'
import {createBaseMapRepair} from './browser/baseMapRepair'
import {baseMapLayers, baseMapStyle, LOWEST_NAMES} from './browser/baseMapStyle'
import {createIcons} from './browser/icons'
import {createMapDriver, type MapDriver} from './browser/mapDriver'
import {createMapHandle} from './browser/mapHandle'
import {openMap} from './browser/openMap'
import {createPane} from './browser/pane'
import {createPresses} from './browser/presses'
import {repaint} from './browser/repaint'
import {reportMap} from './browser/reportMap'
import {createShapes} from './browser/shapes'
import {showCopyright} from './browser/showCopyright'
import {type Surface, SurfaceContext} from './browser/surface'
import {tellTapTargets} from './browser/tapTargets'
import {MissingMap} from './MissingMap'
import type {PlatformMapProps} from './map.types'
import {loadMapLibrary, type MapLibrary} from './mapLibrary'

/** In milliseconds: streets that do not come must not hide trips, which are drawn on the same canvas. */
const LONGEST_COVER = 3000

interface Opened extends Surface {
  driver: MapDriver
  repairBaseMap: () => void
}

/** The map as browsers draw it, without the user's map settings. */
export function PlatformMap(props: PlatformMapProps) {
  const {animatedProps, children, customMapStyle, mapPadding, mapType} = props
  const {onLayout, ref, showsTraffic = false, style} = props
  const container = useRef<HTMLDivElement>(null)
  const [{attach, detach, handle}] = useState(createMapHandle)
  const [opened, setOpened] = useState<Opened | null>(null)
  const [attempt, setAttempt] = useState(0)
  const isLibraryMissing = useRef(false)
  const [isRefused, setIsRefused] = useState(false)
  useImperativeHandle(ref, () => handle, [handle])

  const latest = useRef(props)
  useLayoutEffect(() => {
    latest.current = props
  })
  const layers = useMemo(
    () => baseMapLayers(baseMapColors(mapType, customMapStyle), mapType, showsTraffic),
    [customMapStyle, mapType, showsTraffic],
  )

  const open = useLatestCallback((library: MapLibrary, element: HTMLElement) => {
    const {initialCamera, rotateEnabled = false} = props
    const style = baseMapStyle(buildConfig.BASE_MAP_URL, layers)
    return openMap(library, {container: element, style, initialCamera, rotateEnabled})
  })
  useEffect(() => {
    const element = container.current
    if (!element) return
    let close = () => {}
    element.ariaBusy = 'true'
    const begin = (map: BrowserMap | null) => {
      if (!map) return
      // Until then, what lies below shows through.
      const canvas = map.getCanvas()
      canvas.style.opacity = '0'
      const uncover = () => Object.assign(canvas.style, {opacity: '1', transition: 'opacity 200ms'})
      map.once('style.load', () => setTimeout(uncover, LONGEST_COVER))
      map.once('load', () => {
        element.ariaBusy = 'false'
        uncover()
      })
      const driver = createMapDriver(map)
      const repairBaseMap = createBaseMapRepair(map)
      showCopyright(map)
      close = () => {
        detach()
        driver.stop()
        map.remove()
      }
      map.once('style.load', () => {
        const pane = createPane(map)
        const surface = {
          map,
          pane,
          shapes: createShapes(map, LOWEST_NAMES),
          icons: createIcons(map),
          presses: createPresses(pane.element),
        }
        map.getCanvasContainer().append(pane.element)
        reportMap(surface, driver, () => latest.current)
        tellTapTargets(surface)
        setOpened({...surface, driver, repairBaseMap})
      })
    }
    isLibraryMissing.current = false
    loadMapLibrary().then(
      // Without its map, the rest of the application still works.
      library =>
        open(library, element)
          .then(begin)
          .catch((failure: unknown) => {
            Logger.error(failure)
            setIsRefused(true)
          }),
      () => {
        isLibraryMissing.current = true
      },
    )
    return () => close()
  }, [attempt, detach, open])

  useOnServiceReachable(() => {
    opened?.repairBaseMap()
    if (isLibraryMissing.current) setAttempt(attempt + 1)
  })

  useEffect(() => {
    if (opened) repaint(opened.map, layers)
  }, [opened, layers])

  const drive = () => opened?.driver.drive({mapPadding, ...animatedProps?.get()})
  useEffect(drive, [opened, mapPadding, animatedProps])
  useAnimatedReaction(() => animatedProps?.get(), drive, [opened, mapPadding])

  useEffect(() => {
    if (!opened) return
    // Only now, because what was asked of the map meanwhile goes to the middle of its uncovered part.
    attach(opened.map)
    latest.current.onMapReady?.()
  }, [attach, opened])

  if (isRefused) {
    return <MissingMap {...props} reason="this browser has no WebGL 2, or it is switched off." />
  }
  return (
    <View style={style} onLayout={onLayout}>
      <div ref={container} style={fill} />
      {opened &&
        createPortal(
          <SurfaceContext value={opened}>{children}</SurfaceContext>,
          opened.pane.element,
        )}
    </View>
  )
}

const fill = {...StyleSheet.flatten(StyleSheet.absoluteFill)}

import {useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState} from 'react'
import {createPortal} from 'react-dom'
import {StyleSheet, View} from 'react-native'
import {useAnimatedReaction} from 'react-native-reanimated'

import {buildConfig} from '@/platform/buildConfig/buildConfig'
import {Logger} from '@/platform/logger/Logger'

import {baseMapColors} from './browser/baseMapColors'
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
import {showCredit} from './browser/showCredit'
import {type Surface, SurfaceContext} from './browser/surface'
import type {PlatformMapProps} from './map.types'

interface Opened extends Surface {
  driver: MapDriver
}

/** The map as a browser draws it, without the application's preferences. */
export function PlatformMap(props: PlatformMapProps) {
  const {animatedProps, children, customMapStyle, mapPadding, mapType, maxZoomLevel} = props
  const {onLayout, ref, showsTraffic = false, style} = props
  const container = useRef<HTMLDivElement>(null)
  const [{attach, detach, handle}] = useState(createMapHandle)
  const [opened, setOpened] = useState<Opened | null>(null)
  useImperativeHandle(ref, () => handle, [handle])

  const latest = useRef(props)
  useLayoutEffect(() => {
    latest.current = props
  })
  const layers = useMemo(
    () => baseMapLayers(baseMapColors(mapType, customMapStyle), mapType, showsTraffic),
    [customMapStyle, mapType, showsTraffic],
  )

  useEffect(() => {
    if (!container.current) return
    let close = () => {}
    const {initialCamera, rotateEnabled = false} = latest.current
    openMap({
      container: container.current,
      style: baseMapStyle(buildConfig.BASE_MAP_URL, layers),
      initialCamera,
      rotateEnabled,
    })
      .then(map => {
        if (!map) return
        const driver = createMapDriver(map)
        showCredit(map)
        attach(map)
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
          setOpened({...surface, driver})
        })
      })
      // Without its map the application still shows everything else.
      .catch(Logger.error)
    return () => close()
  }, [attach, detach])

  useEffect(() => {
    if (opened) repaint(opened.map, layers)
  }, [opened, layers])

  const drive = () => opened?.driver.drive({mapPadding, maxZoomLevel, ...animatedProps?.get()})
  useEffect(drive, [opened, mapPadding, maxZoomLevel, animatedProps])
  useAnimatedReaction(() => animatedProps?.get(), drive, [opened, mapPadding, maxZoomLevel])

  useEffect(() => {
    if (opened) latest.current.onMapReady?.()
  }, [opened])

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

const fill = StyleSheet.flatten(StyleSheet.absoluteFill)

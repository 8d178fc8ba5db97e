import {useEffect} from 'react'
import {WebView} from 'react-native-webview'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {webServicesKey} from '../buildConfig/webServicesKey'
import {panoramaPage, toFailure} from './panoramaPage'
import type {StreetViewProps} from './StreetView.types'

/** The view from the street, as somebody who stands there sees it. */
export function StreetView({coordinate, heading, onFail, style}: StreetViewProps) {
  const fail = useLatestCallback(onFail)
  useEffect(() => {
    if (!webServicesKey) fail('other')
  }, [fail])
  if (!webServicesKey) return null
  return (
    <WebView
      source={{html: panoramaPage({coordinate, heading})}}
      style={style}
      onMessage={({nativeEvent}) => onFail(toFailure(nativeEvent.data))}
      onError={() => onFail('other')}
    />
  )
}

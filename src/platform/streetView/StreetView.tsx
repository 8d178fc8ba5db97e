import {useEffect} from 'react'

import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {webServicesKey} from '../buildConfig/webServicesKey'
import {PageView} from '../webPage/PageView'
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
    <PageView
      source={{html: panoramaPage({coordinate, heading})}}
      style={style}
      onMessage={({nativeEvent}) => onFail(toFailure(nativeEvent.data))}
      onFail={() => onFail('other')}
    />
  )
}

import {useImperativeHandle, useRef} from 'react'
import {WebView} from 'react-native-webview'

import type {WebPageProps} from './WebPage.types'

export function WebPage({ref, uri, onMessage, onLoadStart, onLoadEnd, onFail}: WebPageProps) {
  const webView = useRef<WebView>(null)
  useImperativeHandle(ref, () => ({reload: () => webView.current?.reload()}), [])
  return (
    <WebView
      ref={webView}
      source={{uri}}
      bounces={false}
      overScrollMode="never"
      onMessage={({nativeEvent}) => onMessage?.(nativeEvent.data)}
      onLoadStart={onLoadStart}
      onLoadEnd={({nativeEvent}) => onLoadEnd?.(nativeEvent.url)}
      onError={onFail}
      onHttpError={onFail}
    />
  )
}

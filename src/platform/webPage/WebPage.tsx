import {WebView} from 'react-native-webview'

import type {WebPageProps} from './WebPage.types'

export const WebPage = ({uri, onMessage, onLoadStart, onLoadEnd, onFail}: WebPageProps) => (
  <WebView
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

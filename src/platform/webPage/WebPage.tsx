import {PageView} from './PageView'
import type {WebPageProps} from './WebPage.types'

export const WebPage = ({uri, onMessage, onLoadStart, onLoadEnd, onFail}: WebPageProps) => (
  <PageView
    source={{uri}}
    bounces={false}
    overScrollMode="never"
    onMessage={({nativeEvent}) => onMessage?.(nativeEvent.data)}
    onLoadStart={onLoadStart}
    onLoadEnd={({nativeEvent}) => onLoadEnd?.(nativeEvent.url)}
    onFail={() => onFail?.()}
    onHttpError={onFail}
  />
)

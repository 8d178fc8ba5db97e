import {useEffect} from 'react'

import {useLatestCallback} from '../latestCallback/useLatestCallback'
import {PageFrame} from './PageFrame'
import type {WebPageProps} from './WebPage.types'

export function WebPage({uri, onMessage, onLoadStart, onLoadEnd, onFail}: WebPageProps) {
  const start = useLatestCallback(() => onLoadStart?.())
  useEffect(() => start(), [start, uri])
  return (
    <PageFrame
      key={uri}
      title="Web page"
      src={uri}
      onMessage={onMessage}
      onLoad={({currentTarget}) => {
        if (isError(currentTarget, uri)) onFail?.()
        onLoadEnd?.(uri)
      }}
    />
  )
}

/** The browser draws an error page like any other page. Only pages of this server tell their status, and the
 * browser's own error page tells nothing. */
function isError({contentWindow}: HTMLIFrameElement, uri: string): boolean {
  try {
    const [load] = contentWindow?.performance.getEntriesByType('navigation') ?? []
    return load !== undefined && 'responseStatus' in load && Number(load.responseStatus) >= 400
  } catch {
    return new URL(uri, window.location.href).origin === window.location.origin
  }
}

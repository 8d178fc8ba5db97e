import {type CSSProperties, useEffect, useRef} from 'react'

import {useCouldBeSeen} from '../presses/useCouldBeSeen'
import type {WebPageProps} from './WebPage.types'

export function WebPage({uri, onMessage, onLoadStart, onLoadEnd, onFail}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const couldBeSeen = useCouldBeSeen()
  const latest = useRef({onMessage, onLoadStart})
  useEffect(() => {
    latest.current = {onMessage, onLoadStart}
  })
  useEffect(() => latest.current.onLoadStart?.(), [uri])
  useEffect(() => {
    const receive = ({source, data}: MessageEvent) => {
      // Any window can post messages to this one.
      if (source !== frame.current?.contentWindow) return
      if (typeof data === 'string') latest.current.onMessage?.(data)
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [])

  return (
    <iframe
      key={uri}
      ref={frame}
      title="Web page"
      src={uri}
      // The rule for second taps ends where another page begins.
      style={{...fill, pointerEvents: couldBeSeen ? 'auto' : 'none'}}
      onLoad={() => {
        if (isError(frame.current, uri)) onFail?.()
        onLoadEnd?.(uri)
      }}
    />
  )
}

/** The browser draws an error page like any other page. Only pages of this server tell their status, and the
 * browser's own error page tells nothing. */
function isError(frame: HTMLIFrameElement | null, uri: string): boolean {
  try {
    const [load] = frame?.contentWindow?.performance.getEntriesByType('navigation') ?? []
    return load !== undefined && 'responseStatus' in load && Number(load.responseStatus) >= 400
  } catch {
    return new URL(uri, window.location.href).origin === window.location.origin
  }
}

const fill: CSSProperties = {flex: 1, width: '100%', height: '100%', border: 0}

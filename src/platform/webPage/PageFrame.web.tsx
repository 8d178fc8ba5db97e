import {type ComponentProps, type CSSProperties, useEffect, useRef} from 'react'

import {useLatestCallback} from '../latestCallback/useLatestCallback'
import {useCouldBeSeen} from '../presses/useCouldBeSeen'

interface PageFrameProps extends Omit<ComponentProps<'iframe'>, 'ref' | 'style'> {
  title: string
  /** Called with each text that the page posts. */
  onMessage?: (text: string) => void
}

/** A page within this one. */
export function PageFrame({onMessage, ...props}: PageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const couldBeSeen = useCouldBeSeen()
  const receive = useLatestCallback(({source, data}: MessageEvent) => {
    // Any window can post messages to this one.
    if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data)
  })
  useEffect(() => {
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  }, [receive])
  return (
    <iframe
      {...props}
      ref={frame}
      // The rule for second taps ends where another page begins.
      style={{...fill, pointerEvents: couldBeSeen ? 'auto' : 'none'}}
    />
  )
}

const fill: CSSProperties = {flex: 1, width: '100%', height: '100%', border: 0}

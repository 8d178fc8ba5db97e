import {useContext, useEffect, useRef} from 'react'
import {createPortal} from 'react-dom'

import {MarkerContext} from './browser/markerContext'
import {usePress} from './browser/usePress'
import type {CalloutProps} from './map.types'

/** Opens above its marker when that is pressed. It draws no bubble of its own. */
export function Callout(props: CalloutProps) {
  const marker = useContext(MarkerContext)
  const addCallout = marker?.addCallout
  useEffect(() => addCallout?.(), [addCallout])
  return marker?.isOpen && marker.place ? createPortal(<Content {...props} />, marker.place) : null
}

function Content({children, onPress}: CalloutProps) {
  const content = useRef<HTMLDivElement>(null)
  const pressProps = usePress(content, onPress)
  return (
    <div ref={content} style={{cursor: onPress ? 'pointer' : 'auto'}} {...pressProps}>
      {children}
    </div>
  )
}

import {type CSSProperties, useEffect, useRef} from 'react'
import {StyleSheet, Text, View} from 'react-native'

import {webServicesKey} from '../buildConfig/webServicesKey'
import {useCouldBeSeen} from '../presses/useCouldBeSeen'
import {panoramaPage, toFailure} from './panoramaPage'
import type {StreetViewProps} from './StreetView.types'

/** The view from the street, as somebody who stands there sees it. */
export function StreetView({coordinate, heading, onFail, style}: StreetViewProps) {
  return (
    <View style={style}>
      {webServicesKey ? (
        <Panorama coordinate={coordinate} heading={heading} onFail={onFail} />
      ) : (
        <View style={styles.placeholder}>
          <Text style={styles.text}>
            {`${coordinate.latitude}, ${coordinate.longitude}\nfacing ${Math.round(heading)}°`}
          </Text>
          <Text style={styles.text}>This build has no key for street pictures.</Text>
        </View>
      )}
    </View>
  )
}

function Panorama({coordinate, heading, onFail}: StreetViewProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const couldBeSeen = useCouldBeSeen()
  useEffect(() => {
    const receive = ({source, data}: MessageEvent) => {
      if (source === frame.current?.contentWindow) onFail(toFailure(String(data)))
    }
    window.addEventListener('message', receive)
    return () => window.removeEventListener('message', receive)
  })
  return (
    <iframe
      ref={frame}
      title="Street view"
      srcDoc={panoramaPage({coordinate, heading})}
      // The rule for second taps ends where another page begins.
      style={{...fill, pointerEvents: couldBeSeen ? 'auto' : 'none'}}
    />
  )
}

const fill: CSSProperties = {width: '100%', height: '100%', border: 0}

const styles = StyleSheet.create({
  placeholder: {
    flex: 1,
    gap: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#3d5166',
  },
  text: {color: '#ffffff', textAlign: 'center'},
})

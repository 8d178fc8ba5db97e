import {StyleSheet, Text, View} from 'react-native'

import {webServicesKey} from '../buildConfig/webServicesKey'
import {PageFrame} from '../webPage/PageFrame'
import {panoramaPage, toFailure} from './panoramaPage'
import type {StreetViewProps} from './StreetView.types'

/** The view from the street, as somebody who stands there sees it. */
export function StreetView({coordinate, heading, onFail, style}: StreetViewProps) {
  return (
    <View style={style}>
      {webServicesKey ? (
        <PageFrame
          title="Street view"
          srcDoc={panoramaPage({coordinate, heading})}
          onMessage={message => onFail(toFailure(message))}
        />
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

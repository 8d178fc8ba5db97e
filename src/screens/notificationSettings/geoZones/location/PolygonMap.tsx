import {useMemo} from 'react'
import {StyleSheet, View} from 'react-native'

import {GeoZoneShape, outlineOf} from '@/components/GeoZoneMapElements/GeoZoneShape'
import {Link} from '@/components/Link/Link'
import {MapView} from '@/components/Map/MapView'
import {useFollowingCamera} from '@/components/Map/useFollowingCamera'
import {Text} from '@/components/Text/Text'
import type {Polygon} from '@/state/fences/fence'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VehicleOnMap} from './VehicleOnMap'

const EDGE_PADDING = {top: 32, right: 32, bottom: 32, left: 32}

/** Shows a geo-zone that was not drawn in the application, and where it can be edited. */
export function PolygonMap({shape, vehicleId}: {shape: Polygon; vehicleId: string}) {
  const theme = useTheme()
  const outline = useMemo(() => outlineOf(shape), [shape])
  const {mapProps} = useFollowingCamera(outline, {edgePadding: EDGE_PADDING})
  const url = useSelector(({runtimeConfig}: RootState) => runtimeConfig.data.MY_QUORVEL_URL)
  return (
    <>
      <View style={[styles.hint, {backgroundColor: theme['background/modal']}]}>
        <Text style={styles.text}>Shape can be edited on {!url && 'our website'}</Text>
        {url && (
          <Link url={url}>
            <Text style={[styles.text, {color: theme['text/link']}]}>
              {url.replace(/^https?:\/\//, '')}
            </Text>
          </Link>
        )}
      </View>
      <MapView {...mapProps} style={{flex: 1}}>
        <GeoZoneShape shape={shape} />
        <VehicleOnMap vehicleId={vehicleId} />
      </MapView>
    </>
  )
}

const styles = StyleSheet.create({
  hint: {
    zIndex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 15,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.15)',
  },
  text: {fontFamily: fonts.helveticaNowBold},
})

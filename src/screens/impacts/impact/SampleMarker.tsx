import {type ReactNode, type RefObject} from 'react'
import {StyleSheet, View} from 'react-native'

import {degreesToDirection} from '@/components/Map/degreesToDirection'
import {Marker} from '@/components/Map/Marker'
import type {MapHandle} from '@/components/Map/map.types'
import {CalloutDetail} from '@/components/MapViewCallout/CalloutDetail'
import {TripEventMapViewCallout} from '@/components/MapViewCallout/TripEventMapViewCallout'
import {PlatformText} from '@/platform/text/PlatformText'
import {formatSpeed} from '@/state/preferredUnits/formatFigures'
import {round} from '@/state/preferredUnits/round'
import {usePreferredUnits} from '@/state/preferredUnits/usePreferredUnits'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import type {Sample} from './samples'

interface SampleMarkerProps {
  sample: Sample
  /** The key under which the address of the place is kept. */
  cacheKey: string
  map: RefObject<MapHandle | null>
}

/** The vehicle's position and speed at a moment around the impact. */
export function SampleMarker({cacheKey, map, sample}: SampleMarkerProps) {
  const theme = useTheme()
  const units = usePreferredUnits()
  const {coordinate, heading, speed, time, title} = sample
  const unit = units.toPreferredUnit('MPH')
  const isImpact = title === 'Possible Impact'
  const color = theme[isImpact ? 'marker/impact' : 'marker/impact-proximity']
  const disc = (
    <View style={[styles.disc, {backgroundColor: color}]}>
      {speed !== undefined && (
        <>
          <DiscText size={16}>{round(0, units.toPreferredDistance(speed))}</DiscText>
          <DiscText size={8}>{unit}</DiscText>
        </>
      )}
    </View>
  )
  return (
    <Marker
      accessibilityLabel={title}
      coordinate={coordinate}
      zIndex={isImpact ? 2 : 1}
      onPress={() => map.current?.animateCamera({center: coordinate}, {duration: 150})}
    >
      {isImpact ? (
        <Halo color={`${color}33`}>
          <Halo color={`${color}66`}>{disc}</Halo>
        </Halo>
      ) : (
        disc
      )}
      <TripEventMapViewCallout title={title} timestamp={time} {...coordinate} cacheKey={cacheKey}>
        {speed !== undefined && (
          <CalloutDetail label="Speed:">{formatSpeed(speed, units, 'MPH')}</CalloutDetail>
        )}
        <CalloutDetail label="Heading:">{degreesToDirection(heading)}</CalloutDetail>
      </TripEventMapViewCallout>
    </Marker>
  )
}

const Halo = ({children, color}: {children: ReactNode; color: string}) => (
  <View style={[styles.halo, {backgroundColor: color}]}>{children}</View>
)

function DiscText({children, size}: {children: ReactNode; size: number}) {
  const color = useTheme()['generic/white']
  return (
    <PlatformText
      maxFontSizeMultiplier={1}
      style={{color, fontFamily: fonts.helveticaNowBold, fontSize: size, lineHeight: size + 1}}
    >
      {children}
    </PlatformText>
  )
}

const DIAMETER = 35

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
  },
  halo: {padding: 7, borderRadius: DIAMETER},
})

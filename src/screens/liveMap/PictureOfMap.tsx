import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {AwaitedView, type AwaitedViewProps} from '@/components/ServerData/AwaitedView'
import {useTheme} from '@/themes/useTheme'
import {BlurredMapView} from './BlurredMapView'

import {TopBarLinearGradientUnderlay} from './TopBarLinearGradientUnderlay'

/** At an ordinary start the map is there before anybody asks what it waits for. */
const PATIENCE = 1500

interface AwaitedProps {
  /** What the map waits for. Nothing is said to somebody who has to sign in. */
  awaited?: Pick<AwaitedViewProps, 'name' | 'fetch'>
}

/** Stands in place of the map until there is a vehicle to show on it. */
export const PictureOfMap = ({awaited}: AwaitedProps) => (
  <>
    <BlurredMapView />
    <TopBarLinearGradientUnderlay />
    <AwaitedCard awaited={awaited} />
  </>
)

/** Lies over the map, or the picture of one, and says what is missing on it. */
export function AwaitedCard({awaited}: AwaitedProps) {
  const theme = useTheme()
  const isLate = useIsLate()
  if (!awaited || (!isLate && awaited.fetch?.status !== 'failed')) return null
  return (
    <View style={styles.area}>
      <AwaitedView
        {...awaited}
        isNamed
        style={[styles.card, {backgroundColor: theme['surface/card-map']}]}
      />
    </View>
  )
}

function useIsLate() {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return isLate
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 30,
    pointerEvents: 'box-none',
  },
  card: {
    flexGrow: 0,
    minWidth: 220,
    paddingVertical: 24,
    borderRadius: 10,
    borderCurve: 'continuous',
  },
})

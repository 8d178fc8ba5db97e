import {StyleSheet, View} from 'react-native'

import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {useTheme} from '@/themes/useTheme'

import {type AwaitedData, useIsLate} from './awaited'
import {TopBarLinearGradientUnderlay} from './TopBarLinearGradientUnderlay'

interface PictureOfMapProps {
  /** Absent for users who have to sign in, who see no message. */
  awaited?: AwaitedData | undefined
}

/** Lies over the blurred picture of a map until there is a vehicle to show. */
export const PictureOfMap = ({awaited}: PictureOfMapProps) => (
  <>
    <TopBarLinearGradientUnderlay />
    {awaited && <AwaitedCard awaited={awaited} />}
  </>
)

function AwaitedCard({awaited}: {awaited: AwaitedData}) {
  const theme = useTheme()
  if (!useIsLate(awaited)) return null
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

import {StyleSheet} from 'react-native'

import {AwaitedView} from '@/components/ServerData/AwaitedView'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {useTheme} from '@/themes/useTheme'

import {useLaterParts} from './useLaterParts'

interface LaterSheetContentProps {
  name: 'SingleVehicleSheetContent' | 'TripDetailsContent' | 'TripTimelineContent'
}

/** The content of a sheet, once its code is loaded. */
export function LaterSheetContent({name}: LaterSheetContentProps) {
  const theme = useTheme()
  const {fetch, parts} = useLaterParts()
  const Content = parts?.[name]
  return Content ? (
    <Content />
  ) : (
    <AwaitedView
      name={name === 'SingleVehicleSheetContent' ? 'the vehicle' : 'the trips'}
      fetch={fetch}
      style={[styles.surface, {backgroundColor: theme['surface/bottom-sheet']}]}
    />
  )
}

const styles = StyleSheet.create({
  surface: {
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
})

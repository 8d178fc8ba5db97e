import type {ReactNode} from 'react'
import {useDerivedValue} from 'react-native-reanimated'

import {BelowSheet} from '@/components/Sheet/BelowSheet'
import {isAtTop} from '@/components/Sheet/snapping'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {DetailsSheet} from './DetailsSheet'
import {detailsSheet, useSnapPoints} from './sheetOfDetails'
import {WeatherAlertDetails} from './WeatherAlertDetails'
import {type LocatedVehicle, WeatherAlertMap} from './WeatherAlertMap'

/** A weather alert now or at an earlier time. */
export type ShownAlert = Omit<WeatherAlertRecord, '_id' | 'userAlertDetails'>

interface WeatherAlertViewProps {
  alert: ShownAlert
  isExpandedAtFirst?: boolean
  vehicles?: readonly LocatedVehicle[]
  /** Shown below the details. */
  children?: ReactNode
}

const noVehicles: readonly LocatedVehicle[] = []

/** A weather alert on a map, with its details in a sheet. */
export const WeatherAlertView = ({
  alert,
  children,
  isExpandedAtFirst = false,
  vehicles = noVehicles,
}: WeatherAlertViewProps) => (
  <detailsSheet.Provider snapPoints={useSnapPoints()}>
    <BelowDetails>
      <WeatherAlertMap alert={alert} vehicles={vehicles} />
    </BelowDetails>
    <DetailsSheet>
      <WeatherAlertDetails alert={alert} isExpandedAtFirst={isExpandedAtFirst}>
        {children}
      </WeatherAlertDetails>
    </DetailsSheet>
  </detailsSheet.Provider>
)

function BelowDetails({children}: {children: ReactNode}) {
  const {animatedSnapPosition, snapPoints} = detailsSheet.useSheet()
  const isCovered = useDerivedValue(() => isAtTop(animatedSnapPosition.get(), snapPoints.get()))
  return <BelowSheet isCovered={isCovered}>{children}</BelowSheet>
}

import type {ReactNode} from 'react'
import {useDerivedValue} from 'react-native-reanimated'

import {BelowSheet} from '@/components/Sheet/BelowSheet'
import {isAtTop} from '@/components/Sheet/snapping'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'

import {AlertDetails} from './AlertDetails'
import {AlertMap, type LocatedVehicle} from './AlertMap'
import {DetailsSheet} from './DetailsSheet'
import {detailsSheet, useSnapPoints} from './sheetOfDetails'

/** A weather alert now or at an earlier time. */
export type ShownAlert = Omit<WeatherAlertRecord, '_id' | 'userAlertDetails'>

interface AlertViewProps {
  alert: ShownAlert
  isExpandedAtFirst?: boolean
  vehicles?: readonly LocatedVehicle[]
  /** Shown below the details. */
  children?: ReactNode
}

const noVehicles: readonly LocatedVehicle[] = []

/** A weather alert on a map, with its details in a sheet. */
export const AlertView = ({
  alert,
  children,
  isExpandedAtFirst = false,
  vehicles = noVehicles,
}: AlertViewProps) => (
  <detailsSheet.Provider snapPoints={useSnapPoints()}>
    <BelowDetails>
      <AlertMap alert={alert} vehicles={vehicles} />
    </BelowDetails>
    <DetailsSheet>
      <AlertDetails alert={alert} isExpandedAtFirst={isExpandedAtFirst}>
        {children}
      </AlertDetails>
    </DetailsSheet>
  </detailsSheet.Provider>
)

function BelowDetails({children}: {children: ReactNode}) {
  const {animatedSnapPosition, snapPoints} = detailsSheet.useSheet()
  const isCovered = useDerivedValue(() => isAtTop(animatedSnapPosition.get(), snapPoints.get()))
  return <BelowSheet isCovered={isCovered}>{children}</BelowSheet>
}

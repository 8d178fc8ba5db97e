import {VehicleImage} from '@/components/VehicleImage/VehicleImage'

import {TRIP_TIMELINE_HEADER_HEIGHT} from '../heights'
import {useSheetVehicleId} from '../selection'
import {SheetHeader} from './SheetHeader'

const IMAGE_SIZE = 35

export function TripsHeader() {
  const vehicleId = useSheetVehicleId()
  return (
    <SheetHeader
      height={TRIP_TIMELINE_HEADER_HEIGHT}
      title="Trip Timeline"
      backLabel="Back to the vehicle"
      backImage={
        vehicleId && (
          <VehicleImage
            vehicleId={vehicleId}
            size={IMAGE_SIZE}
            style={{borderRadius: IMAGE_SIZE / 2}}
          />
        )
      }
    />
  )
}

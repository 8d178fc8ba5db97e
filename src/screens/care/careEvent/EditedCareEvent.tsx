import type {ReactNode} from 'react'

import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {screenHost} from '@/navigation/host/screenHost'
import {type CareEventRecord, fetchCareEventById} from '@/state/careEvents/actions'

interface EditedCareEventProps {
  vehicleId: string
  careEventId: string
  close: () => void
  children: (edited: Edited<CareEventRecord>) => ReactNode
}

/** What a form about a care event is about. */
export const EditedCareEvent = ({
  careEventId,
  children,
  close,
  vehicleId,
}: EditedCareEventProps) => (
  <EditedRecord
    name="service"
    read={() => fetchCareEventById({vehicleId, careEventId})}
    select={({careEvents}) => careEvents.data?.[careEventId]}
    close={() => {
      // The page below would tell the same once more, unless it has left by itself.
      screenHost.pop('CareEventScreen').catch(() => {})
      close()
    }}
  >
    {children}
  </EditedRecord>
)

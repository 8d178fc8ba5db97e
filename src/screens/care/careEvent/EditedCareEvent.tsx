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

/** The record of a care event for its forms. */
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
      // The screen below would show the same alert again. It may already be closed.
      screenHost.pop('CareEventScreen').catch(() => {})
      close()
    }}
  >
    {children}
  </EditedRecord>
)

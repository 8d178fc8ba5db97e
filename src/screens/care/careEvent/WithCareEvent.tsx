import {type ReactNode, useState} from 'react'
import {useSelector} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {type CareEventRecord, fetchCareEventById} from '@/state/careEvents/actions'
import type {RootState} from '@/state/rootReducer'

interface WithCareEventProps {
  vehicleId: string
  careEventId: string
  children: (event: CareEventRecord) => ReactNode
}

/** What a form about a care event begins with. After a reload the event has to be fetched first: an empty form
 * would be saved over it. Once it is there, the form keeps it, also when it is deleted. */
export function WithCareEvent({careEventId, children, vehicleId}: WithCareEventProps) {
  const stored = useSelector(({careEvents}: RootState) => careEvents.data?.[careEventId])
  const [event, setEvent] = useState(stored)
  if (!event && stored) setEvent(stored)
  const fetch = useFetch(fetchCareEventById, event ? null : [{vehicleId, careEventId}])
  return (
    <ServerData name="the service" fetch={fetch} data={event}>
      {children}
    </ServerData>
  )
}

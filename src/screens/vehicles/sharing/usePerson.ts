import {useState} from 'react'
import {useSelector} from 'react-redux'

import {useFetch} from '@/components/ServerData/useFetch'
import type {RootState} from '@/state/rootReducer'
import {fetchSharedUsers} from '@/state/vehicleSharing/actions'

/** Finds somebody among those who have the vehicle, or are to have it. They are fetched when the page is shown anew
 * without the list below it. Whoever leaves the list stays until his page has gone too. */
export function usePerson<Person>(
  vehicleId: string,
  find: (state: RootState) => Person | undefined,
) {
  const found = useSelector(find)
  const [person, setPerson] = useState(found)
  if (!person && found) setPerson(found)
  const fetch = useFetch(fetchSharedUsers, person ? null : [vehicleId])
  return {person, fetch}
}

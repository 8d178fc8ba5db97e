import type {ReactNode} from 'react'

import type {Fetch} from '@/state/requests/useFetchWhile'

import {AwaitedView} from './AwaitedView'

interface ServerDataProps<Data> {
  /** What it is, within a sentence: "the care plan". */
  name: string
  fetch: Fetch
  /** Old data are shown while newer ones are fetched, and also if that fails. */
  data: Data | null | undefined
  /** Stands in place of a list or record without entries, and of a record that the service does not have. */
  empty?: ReactNode
  children: (data: Data) => ReactNode
}

/** What a screen shows of the service's data: that they are loading, the data, that there are none, or that they
 * could not be loaded, with a way to try again. See `useFetch`. */
export function ServerData<Data>({name, fetch, data, empty, children}: ServerDataProps<Data>) {
  const isThere = data !== null && data !== undefined
  const isEmpty = isThere ? isWithoutEntries(data) : fetch.status === 'answered'
  if (isEmpty && empty !== undefined) return empty
  return isThere ? children(data) : <AwaitedView name={name} fetch={fetch} />
}

const isWithoutEntries = (data: unknown) =>
  typeof data === 'object' && data !== null && Object.keys(data).length === 0

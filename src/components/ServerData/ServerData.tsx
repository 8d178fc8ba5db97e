import type {ReactNode} from 'react'

import {hasRecordGone} from '@/state/requests/errorPayload'
import type {Fetch} from '@/state/requests/useFetchWhile'

import {AwaitedView} from './AwaitedView'

export interface ServerDataProps<Data> {
  /** The name of the data within a sentence: "the care plan". */
  name: string
  fetch: Fetch
  /** Existing data stays on the screen while newer data is fetched, and if that fails. */
  data: Data | null | undefined
  /** Shown for an empty list or record, and for a record that the service does not have. */
  empty?: ReactNode
  /** What the user reads if the service no longer has the record. Trying again would not bring it back. */
  gone?: string
  children: (data: Data) => ReactNode
}

/** Shows data of the service: a spinner while it loads, the data, a view for no data, or a failure message with
 * a button to try again. See `useFetch`. */
export function ServerData<Data>({
  name,
  fetch,
  data,
  empty,
  gone,
  children,
}: ServerDataProps<Data>) {
  const isThere = data !== null && data !== undefined
  const isEmpty = isThere ? isWithoutEntries(data) : fetch.status === 'answered'
  if (isEmpty && empty !== undefined) return empty
  if (isThere) return children(data)
  const hasGone = fetch.status === 'answered' || hasRecordGone(fetch.error)
  return <AwaitedView name={name} fetch={fetch} gone={hasGone && gone} />
}

const isWithoutEntries = (data: unknown) =>
  typeof data === 'object' && data !== null && Object.keys(data).length === 0

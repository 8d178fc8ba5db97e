import {type ReactNode, useEffect, useRef, useState} from 'react'
import {useSelector, useStore} from 'react-redux'
import {ServerData} from '@/components/ServerData/ServerData'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {isGone} from '@/state/requests/errorPayload'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import type {Request} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'

/** What a form is about. `useRecordForm` and `useRecordSave` do the rest with it. */
export interface Edited<Kept> {
  /** The phone's copy at first, and from the service's first answer on what that has told. */
  record: Kept
  /** Before a save: the record that it changes. */
  readForSaving(request: Request): Promise<{record?: Kept; error?: ErrorEntry}>
  /** Whether a save was refused since there is nothing left to change. The user is told of that, and his form
   * closes. */
  leaveIfGone(error: ErrorEntry): boolean
}

interface EditedRecordProps<Kept> {
  /** What the user knows it as, such as "renewal". */
  name: string
  /** Asks the service for it. */
  read: () => Action
  select: (state: RootState) => Kept | undefined
  /** A save replaces all of it, also what others have written while the form was open. */
  isSentWhole?: boolean
  /** Closes the form, if it is still there. */
  close: () => void
  children: (edited: Edited<Kept>) => ReactNode
}

/** Stands around a form that edits a record. What the phone has of it is on show while the service is asked; without
 * a copy, the form waits. If the record turns out to be gone, the user is told, and the form closes. */
export function EditedRecord<Kept>({
  name,
  isSentWhole = false,
  children,
  ...props
}: EditedRecordProps<Kept>) {
  const {select} = props
  const {getState} = useStore<RootState>()
  const stored = useSelector(select)
  const [copy] = useState(stored)
  const [fetched, setFetched] = useState<Kept>()
  const isSessionSettled = useSelector(selectIsSessionSettled)
  // A request of its own, so that the same one sent elsewhere does not cancel it.
  const read = () => {
    const action = props.read()
    return {...action, meta: {...action.meta, requestTaskIdentifier: `${action.type} for a form`}}
  }
  // After a reload, a screen over the form may wait for the record too.
  const fetch = useFetchWhile(isSessionSettled, read, fetched === undefined ? [] : null)
  const isAnswered = fetched === undefined && fetch.status === 'answered'
  if (isAnswered && stored !== undefined) setFetched(stored)

  const hasLeft = useRef(false)
  const leave = () => {
    // The first answer and a save may find out both.
    if (hasLeft.current) return
    hasLeft.current = true
    props.close()
    showAlert('Oops', `This ${name} no longer exists.`)
  }
  const leaveIfGone = ({response}: ErrorEntry) => {
    const isRefused = response !== undefined && isGone(response)
    if (isRefused) leave()
    return isRefused
  }
  const readForSaving = async (request: Request) => {
    if (fetched !== undefined && !isSentWhole) return {record: fetched}
    const {error, success} = await request(read())
    if (!success) return {error}
    const record = select(getState())
    if (record === undefined) {
      leave()
      return {}
    }
    setFetched(record)
    return {record}
  }

  const isMissing =
    (isAnswered && stored === undefined) ||
    (fetch.status === 'failed' &&
      fetch.error.response !== undefined &&
      isGone(fetch.error.response))
  const leaveMissing = useLatestCallback(leave)
  useEffect(() => {
    if (isMissing) leaveMissing()
  }, [isMissing, leaveMissing])

  const record = fetched ?? copy
  if (record === undefined && isMissing) return null
  return (
    <ServerData name={`the ${name}`} fetch={fetch} data={record}>
      {known => children({record: known, readForSaving, leaveIfGone})}
    </ServerData>
  )
}

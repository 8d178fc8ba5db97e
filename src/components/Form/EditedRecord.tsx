import {type ReactNode, useContext, useEffect, useRef, useState} from 'react'
import {useStore} from 'react-redux'

import {ServerData} from '@/components/ServerData/ServerData'
import {useIsSaving} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {selectIsSessionSettled} from '@/state/authorization/selectors'
import type {Action} from '@/state/requests/actions'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {hasRecordGone} from '@/state/requests/errorPayload'
import type {Unsuccessful} from '@/state/requests/outcomes'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import {IsOpenContext, type Request} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'

/** The user is informed of a record that is gone. */
export type NotRead = Unsuccessful | {kind: 'gone'}

/** A record that a form edits. `useRecordForm` and `useRecordSave` take care of the rest. */
export interface Edited<Kept> {
  /** At first the phone's copy, then the service's first answer. */
  record: Kept
  /** Reads the record again before a save. */
  readForSaving(request: Request): Promise<{kind: 'read'; record: Kept} | NotRead>
  /** If a save failed because the record is gone, informs the user, closes the form and returns true. */
  leaveIfGone(error: ErrorEntry): boolean
}

interface EditedRecordProps<Kept> {
  /** The user's word for the record, such as "renewal". */
  name: string
  /** Informs the user that the record is gone. */
  goneText?: string
  /** The action that fetches the record. */
  read: () => Action
  select: (state: RootState) => Kept | undefined
  /** Whether a save replaces the whole record, including what others have changed while the form was open. */
  isSentWhole?: boolean
  /** Closes the form, if it is still open. */
  close: () => void
  children: (edited: Edited<Kept>) => ReactNode
}

/** Wraps a form that edits a record. The phone's copy is shown while the record is fetched; without a copy, the
 * form waits. If the record is gone, informs the user and closes the form. */
export function EditedRecord<Kept>({
  name,
  goneText = `This ${name} no longer exists.`,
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

  const isOpen = useContext(IsOpenContext)
  const hasLeft = useRef(false)
  const leave = ({isUninvited}: {isUninvited: boolean}) => {
    // The first answer and a save may both find that the record is gone.
    if (hasLeft.current) return
    hasLeft.current = true
    // What the user has entered stays until he has read why it is of no use.
    showAlert('Oops', goneText, [{text: 'OK', onPress: props.close}], {
      isUninvited,
      isStillWanted: isUninvited ? isOpen : undefined,
    })
  }
  const leaveIfGone = (error: ErrorEntry) => {
    const hasGone = hasRecordGone(error)
    if (hasGone) leave({isUninvited: false})
    return hasGone
  }
  const readForSaving: Edited<Kept>['readForSaving'] = async request => {
    if (fetched !== undefined && !isSentWhole) return {kind: 'read', record: fetched}
    const action = read()
    const outcome = await request({...action, meta: {...action.meta, isPartOfSave: true}})
    if (outcome.kind !== 'success') return outcome
    const record = select(getState())
    if (record === undefined) {
      leave({isUninvited: false})
      return {kind: 'gone'}
    }
    setFetched(record)
    return {kind: 'read', record}
  }

  const isMissing = (isAnswered && stored === undefined) || hasRecordGone(fetch.error)
  const leaveMissing = useLatestCallback(leave)
  // The user himself may be deleting it.
  const isSaving = useIsSaving()
  useEffect(() => {
    if (isMissing && !isSaving) leaveMissing({isUninvited: true})
  }, [isMissing, isSaving, leaveMissing])

  const record = fetched ?? copy
  if (record === undefined && isMissing) return null
  return (
    <ServerData name={`the ${name}`} fetch={fetch} data={record}>
      {known => children({record: known, readForSaving, leaveIfGone})}
    </ServerData>
  )
}

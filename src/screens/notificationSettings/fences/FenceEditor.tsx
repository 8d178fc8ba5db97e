import {isEmptyObject} from 'es-toolkit'
import {type ReactNode, useEffect} from 'react'
import {useStore} from 'react-redux'

import {applyEdits, findEdits} from '@/components/Form/applyEdits'
import {type Edited, EditedRecord} from '@/components/Form/EditedRecord'
import {useRecordSave} from '@/components/Form/useRecordSave'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {useClose} from '@/navigation/commands/useClose'
import {useKept} from '@/navigation/host/useKept'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {createObservable} from '@/platform/observable/createObservable'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {type Draft, type Fence, isStored} from '@/state/fences/fence'
import type {ErrorEntry} from '@/state/requests/createSlice'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {FenceKind} from './fenceKinds'

export interface DraftEditor<Kept extends Fence> {
  draft: Draft<Kept>
  edit: (changes: Partial<Draft<Kept>>) => void
  askToDelete: () => void
}

interface FenceEditorProps<Kept extends Fence> {
  kind: FenceKind<Kept>
  vehicleId: string
  /** Absent for a new fence. */
  fenceId: string | undefined
  children: (editor: DraftEditor<Kept>) => ReactNode
}

/** Edits a curfew or geo-zone until it is saved or deleted. */
export function FenceEditor<Kept extends Fence>({fenceId, ...props}: FenceEditorProps<Kept>) {
  const {kind, vehicleId} = props
  const close = useClose('modal')
  if (!fenceId) return <FenceDraft {...props} edited={undefined} close={close} />
  return (
    <EditedRecord
      name={kind.name}
      read={() => kind.actions.fetch({vehicleId})}
      select={state => kind.select(state).data?.[vehicleId]?.[fenceId]}
      isSentWhole
      close={close}
    >
      {edited => <FenceDraft {...props} edited={edited} close={close} />}
    </EditedRecord>
  )
}

interface FenceDraftProps<Kept extends Fence> extends Omit<FenceEditorProps<Kept>, 'fenceId'> {
  edited: Edited<Kept> | undefined
  close: () => void
}

function FenceDraft<Kept extends Fence>({
  children,
  close,
  edited,
  kind,
  vehicleId,
}: FenceDraftProps<Kept>) {
  const {actions, buttons, name} = kind
  const {dispatch, getState} = useStore<RootState>()
  const toDraft = (fence: Kept | undefined): Draft<Kept> => {
    if (fence) return actions.toDraft(fence)
    const state = getState()
    return kind.createDraft({
      vehicleId,
      createdBy: getAuthorizedUserId(state)!,
      vin: getVehicleByVehicleId(state, {vehicleId})?.vin,
    })
  }
  const draft = useDraft(kind, edited?.record, toDraft)
  const begun = toDraft(edited?.record)

  const showFailure = (message: string, {response}: ErrorEntry) =>
    showConditionalVehicleErrorAlert({responseError: {response}, message})
  const {save, isSaving} = useRecordSave({
    edited,
    isChanged: draft !== null && !isEmptyObject(findEdits({before: begun, after: draft})),
    toValues: toDraft,
    toRequest: values =>
      isStored(values) ? actions.update(values) : actions.create(vehicleId, values),
    onSuccess: close,
    onFailure: error => error && showFailure(kind.failures.save, error),
  })
  const deletion = useRequest({
    onSuccess: close,
    onError: error => showFailure(kind.failures.delete, error),
  })

  const isComplete = draft !== null && draft.name !== '' && kind.isComplete(draft)
  useTopBarButton({
    id: buttons.save,
    text: 'Save',
    state: isSaving || deletion.isSending ? 'busy' : isComplete ? 'enabled' : 'disabled',
    onPress() {
      if (isComplete) save({before: begun, after: draft})
    },
  })

  if (!draft) return null
  return children({
    draft,
    edit: changes => dispatch(actions.editDraft(changes)),
    askToDelete: () =>
      showAlert(`Delete ${name}?`, `Are you sure you want to delete this ${name}?`, [
        {text: 'Cancel', style: 'cancel'},
        {
          text: 'Delete',
          style: 'destructive',
          onPress: () => draft._id && deletion.send(actions.remove(draft._id, vehicleId)),
        },
      ]),
  })
}

/** Keeps the draft in the store, because other screens of the modal edit it too. It starts with the known
 * fence, is updated by the service's answer, and is removed at the end. */
function useDraft<Kept extends Fence>(
  kind: FenceKind<Kept>,
  fence: Kept | undefined,
  toDraft: (fence: Kept | undefined) => Draft<Kept>,
) {
  const {setDraft} = kind.actions
  const {dispatch} = useStore<RootState>()
  const draft = useSelector((state: RootState) => kind.select(state).draft)
  const work = useKept('draft', () =>
    createObservable<{before?: Draft<Kept>; after?: Draft<Kept>}>({}),
  )
  const follow = useLatestCallback(() => {
    const newest = toDraft(fence)
    const {before, after} = work.get()
    const next = before && after ? applyEdits({before, after, newest}) : newest
    work.set({before: newest, after: next})
    dispatch(setDraft(next))
  })
  useEffect(() => {
    if (draft) work.set({...work.get(), after: draft})
  }, [draft, work])
  useEffect(() => {
    if (fence && work.get().before) follow()
  }, [fence, follow, work])
  const isMissing = draft === null
  useEffect(() => {
    // An earlier editor may still be sliding out, and removes the draft when it unmounts.
    if (isMissing) follow()
  }, [isMissing, follow])
  useEffect(() => () => void dispatch(setDraft(null)), [dispatch, setDraft])
  return draft
}

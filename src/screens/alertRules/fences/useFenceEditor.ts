import {useEffect, useEffectEvent} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId, selectIsSessionSettled} from '@/state/authorization/selectors'
import {type Draft, type Fence, isStored} from '@/state/fences/fence'
import {useFetchWhile} from '@/state/requests/useFetchWhile'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'

import type {FenceKind} from './fenceKinds'

interface Edited {
  vehicleId: string
  /** Absent for a new fence. */
  fenceId: string | undefined
}

/** Edits a curfew or geo-zone until it is saved or deleted from the enclosing modal. The draft is in the store:
 * other screens of the modal edit it too. */
export function useFenceEditor<Kept extends Fence>(kind: FenceKind<Kept>, edited: Edited) {
  const {actions, buttons, name} = kind
  const {vehicleId} = edited
  const dispatch = useDispatch()
  const close = useCloseButton(buttons.cancel)
  const leaveDeleted = () => {
    close()
    showAlert('Oops!', `This ${name} has been deleted.`)
  }
  const {draft, fetch} = useDraft(kind, edited, leaveDeleted)

  const {send, isSending} = useRequest({
    onSuccess: close,
    onError({action, response}) {
      const isDeleting = action.type === actions.types.remove
      const isGone = response?.status === 404 && draft !== null && isStored(draft)
      if (isGone) return isDeleting ? close() : leaveDeleted()
      showConditionalVehicleErrorAlert({
        responseError: {response},
        message: `Unable to ${isDeleting ? 'delete' : 'save'} ${name}. Please try again.`,
      })
    },
  })

  const isComplete = draft !== null && draft.name !== '' && kind.isComplete(draft)
  const save = () => {
    if (isComplete) send(isStored(draft) ? actions.update(draft) : actions.create(vehicleId, draft))
  }
  useTopBarButton({
    id: buttons.save,
    text: 'Save',
    state: isSending ? 'busy' : isComplete ? 'enabled' : 'disabled',
    onPress: save,
  })

  const askToDelete = () =>
    showAlert(`Delete ${name}?`, `Are you sure you want to delete this ${name}?`, [
      {text: 'Cancel', style: 'cancel'},
      {
        text: 'Delete',
        style: 'destructive',
        onPress: () => draft?._id && send(actions.remove(draft._id, vehicleId)),
      },
    ])

  return {
    draft,
    /** Of what is to be edited, while it is not known. */
    fetch,
    edit: (changes: Partial<Draft<Kept>>) => dispatch(actions.editDraft(changes)),
    askToDelete,
  }
}

/** Begins with the fence as it is known, and leaves nothing behind. */
function useDraft<Kept extends Fence>(
  kind: FenceKind<Kept>,
  {vehicleId, fenceId}: Edited,
  onGone: () => void,
) {
  const {setDraft} = kind.actions
  const {dispatch, getState} = useStore<RootState>()
  const draft = useSelector((state: RootState) => kind.select(state).draft)
  // A page that is loaded again shows the editor without the list that led to it, and maybe a screen over it
  // that edits the draft.
  const isKnown = useSelector(
    (state: RootState) => !fenceId || kind.select(state).data?.[vehicleId] !== undefined,
  )
  const isSessionSettled = useSelector(selectIsSessionSettled)
  const args: [{vehicleId: string}] | null = isKnown ? null : [{vehicleId}]
  const fetch = useFetchWhile(isSessionSettled, kind.actions.fetch, args)
  const begin = useEffectEvent(() => {
    const state = getState()
    const fence: Draft<Kept> | undefined = fenceId
      ? kind.select(state).data?.[vehicleId]?.[fenceId]
      : kind.createDraft({
          vehicleId,
          createdBy: getAuthorizedUserId(state)!,
          vin: getVehicleByVehicleId(state, {vehicleId})?.vin,
        })
    if (!fence) return onGone()
    const schedule = fence.schedule.map(({_id, ...entry}) => entry)
    dispatch(setDraft({...fence, schedule}))
  })
  const isMissing = draft === null && isKnown
  useEffect(() => {
    // An earlier editor may still slide out, and takes the draft with it when it has gone.
    if (isMissing) begin()
  }, [isMissing])
  useEffect(() => () => void dispatch(setDraft(null)), [dispatch, setDraft])
  return {draft, fetch: isKnown ? null : fetch}
}

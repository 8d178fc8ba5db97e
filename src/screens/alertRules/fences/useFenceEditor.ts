import {useEffect, useEffectEvent} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButton} from '@/components/TopBarButton/useTopBarButton'
import {showConditionalVehicleErrorAlert} from '@/components/VehicleErrorAlert/showConditionalVehicleErrorAlert'
import {showAlert} from '@/platform/dialogs/dialogs'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {type Draft, type Fence, isStored} from '@/state/fences/fence'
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
  const draft = useDraft(kind, edited)
  const close = useCloseButton(buttons.cancel)

  const {send, isSending} = useRequest(kind.slice, {
    onSuccess: close,
    onError({action, response}) {
      const isDeleting = action.type === actions.types.remove
      const isGone = response?.status === 404 && draft !== null && isStored(draft)
      if (isGone) {
        close()
        if (!isDeleting) showAlert('Oops!', `This ${name} has been deleted.`)
        return
      }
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
    edit: (changes: Partial<Draft<Kept>>) => dispatch(actions.editDraft(changes)),
    askToDelete,
  }
}

/** Begins with the fence as it is known, and leaves nothing behind. */
function useDraft<Kept extends Fence>(kind: FenceKind<Kept>, {vehicleId, fenceId}: Edited) {
  const {setDraft} = kind.actions
  const {dispatch, getState} = useStore<RootState>()
  const draft = useSelector((state: RootState) => kind.select(state).draft)
  const begin = useEffectEvent(() => {
    const state = getState()
    const known = fenceId ? kind.select(state).data?.[vehicleId]?.[fenceId] : undefined
    const fence: Draft<Kept> =
      known ??
      kind.createDraft({
        vehicleId,
        createdBy: getAuthorizedUserId(state)!,
        vin: getVehicleByVehicleId(state, {vehicleId})?.vin,
      })
    const schedule = fence.schedule.map(({_id, ...entry}) => entry)
    dispatch(setDraft({...fence, schedule}))
  })
  const isMissing = draft === null
  useEffect(() => {
    // An earlier editor may still slide out, and takes the draft with it when it has gone.
    if (isMissing) begin()
  }, [isMissing])
  useEffect(() => () => void dispatch(setDraft(null)), [dispatch, setDraft])
  return draft
}

import {useState} from 'react'
import {useDispatch} from 'react-redux'

import {showAlert} from '@/platform/dialogs/dialogs'
import {playHaptic} from '@/platform/haptics/haptics'
import {putDoneStep, putStep} from '@/state/deviceProvisioning/actions'
import {displayMessageComposerWithInitialMessage} from '@/state/intercom/actions'
import type {Action} from '@/state/requests/actions'
import {useLatestRun} from '@/state/requests/useLatestRun'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import type {ProvisioningStep} from '@/state/vehicles/vehicleDocument'

import {BeingSetUpStep} from './steps/BeingSetUpStep'
import {DataDelayedStep} from './steps/DataDelayedStep'
import {InstructionStep} from './steps/InstructionStep'
import {instructions} from './steps/instructions'
import {SuccessStep} from './steps/SuccessStep'
import {WaitingStep} from './steps/WaitingStep'

/** The current step of installing a device. Only the service decides which step it is: a press asks for another
 * one, and the answer is shown. */
export function NewDeviceOnboardingCardSteps({vehicleId}: {vehicleId: string}) {
  const dispatch = useDispatch()
  const provisioning = useSelector(
    (state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.deviceProvisioning,
  )
  const imei = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId})?.imei)
  const role = useVehicleRole(vehicleId)
  // Not `useRequest`, which would ignore further presses until the answer: the user can change his mind at
  // once.
  const {run} = useLatestRun()
  const [isBusy, setIsBusy] = useState(false)
  if (!provisioning) return null
  if (role === 'viewer') return <BeingSetUpStep />

  const {step} = provisioning
  const ids = {vehicleId, deviceProvisioningId: provisioning._id}
  const ask = (action: Action) => {
    playHaptic('light')
    run(async request => {
      setIsBusy(true)
      const {kind} = await request(action)
      setIsBusy(false)
      if (kind === 'error') {
        showAlert('Oops!', "We couldn't quite progress you to the next step, please try again.")
      }
    })
  }
  const instruction = instructions[step]
  if (instruction) {
    return (
      <InstructionStep
        key={step}
        instruction={instruction}
        isBusy={isBusy}
        moveTo={(next: ProvisioningStep) => ask(putStep({...ids, step: next}))}
      />
    )
  }
  switch (step) {
    case 'WAITING15':
      return <WaitingStep />
    case 'WAITING24':
    case 'HELP':
      return (
        <DataDelayedStep
          onChat={() =>
            dispatch(displayMessageComposerWithInitialMessage(onboardingMessage(imei, vehicleId)))
          }
        />
      )
    case 'SUCCESS':
      return <SuccessStep isBusy={isBusy} onDone={() => ask(putDoneStep(ids))} />
    default:
      return null
  }
}

const onboardingMessage = (imei: string | undefined, vehicleId: string) =>
  `[${imei} | ${vehicleId} | onb]
${'*'.repeat(40)}
Add any additional information that may help us. To share these details with us, please tap 'Send'


`

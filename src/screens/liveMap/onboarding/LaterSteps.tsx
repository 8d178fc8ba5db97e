import {type ComponentType, useEffect, useState} from 'react'

import {AwaitedView} from '@/components/ServerData/AwaitedView'

interface StepsProps {
  vehicleId: string
}

/** Few have a new device, so the map does not wait for the code of its steps. */
async function fetchSteps() {
  // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
  const code = await import('@/app/registry/registerRemainingComponents')
  return code.NewDeviceOnboardingCardSteps
}

/** The steps as soon as their code is there. Nobody loses the map if that takes another attempt. */
export function LaterSteps({vehicleId}: StepsProps) {
  const [Steps, setSteps] = useState<ComponentType<StepsProps>>()
  const [hasFailed, setHasFailed] = useState(false)
  const load = () =>
    fetchSteps().then(
      steps => setSteps(() => steps),
      () => setHasFailed(true),
    )
  useEffect(() => void load(), [])
  if (Steps) return <Steps vehicleId={vehicleId} />
  const retry = () => {
    setHasFailed(false)
    void load()
  }
  return (
    <AwaitedView name="the next step" fetch={{status: hasFailed ? 'failed' : 'loading', retry}} />
  )
}

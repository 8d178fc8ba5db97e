import {createElement, memo, useMemo} from 'react'

import {HostedInstanceContext} from './hostedInstance'
import type {Instance} from './model'
import {registeredComponent} from './registeredComponents'

type Props = Pick<Instance, 'id' | 'name' | 'passProps'> & {instanceKey: number}

/** Renders a registered component. A change of its options or surroundings does not render it again. */
export const CreatedComponent = memo(function CreatedComponent({
  instanceKey,
  id,
  name,
  passProps,
}: Props) {
  const instance = useMemo(() => ({key: instanceKey, componentId: id}), [instanceKey, id])
  return (
    <HostedInstanceContext value={instance}>
      {createElement(registeredComponent(name), {...passProps, componentId: id})}
    </HostedInstanceContext>
  )
})

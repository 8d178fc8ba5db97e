import {useEffect, useMemo} from 'react'
import {useSelector, useStore} from 'react-redux'

import type {RootState} from '../rootReducer'
import {selectUserAccount} from '../user/selectors'
import {keepAccountFresh} from './keepAccountFresh'
import {createPreferredUnits} from './preferredUnits'

/** The conversions for the signed-in user. They stay the same until a preference changes. */
export function usePreferredUnits() {
  const store = useStore<RootState>()
  const system = useSelector((state: RootState) => selectUserAccount(state)?.preferredUnits)
  const fuelEconomy = useSelector(
    (state: RootState) => selectUserAccount(state)?.preferredFuelEconomyUnits,
  )
  useEffect(() => keepAccountFresh(store), [store])
  return useMemo(() => createPreferredUnits(system, fuelEconomy), [system, fuelEconomy])
}

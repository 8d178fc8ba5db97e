/*
 * Selects the two preferences one by one, so that useMemo returns the same conversions until one
 * of these values changes.
 */
import {useMemo} from 'react'

import type {RootState} from '../rootReducer'
import {selectUserAccount} from '../user/selectors'
import {useFreshAccount} from '../user/useFreshAccount'
import {useSelector} from '../useSelector'
import {createPreferredUnits} from './preferredUnits'

/** The conversions for the signed-in user. The object only changes with his preferences. */
export function usePreferredUnits() {
  // Without an account both values are undefined, and createPreferredUnits is called with them all
  // the same.
  const system = useSelector((state: RootState) => selectUserAccount(state)?.preferredUnits)
  const fuelEconomy = useSelector(
    (state: RootState) => selectUserAccount(state)?.preferredFuelEconomyUnits,
  )
  useFreshAccount()
  return useMemo(() => createPreferredUnits(system, fuelEconomy), [system, fuelEconomy])
}

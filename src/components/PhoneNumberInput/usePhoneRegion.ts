import {useSelector} from 'react-redux'

import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'

import {findRegion, isPhoneNumber} from './phoneNumber'

/** The region in which the signed-in user writes phone numbers. */
export const usePhoneRegion = () =>
  findRegion(useSelector((state: RootState) => selectUserAccount(state)?.locale))

export type PhoneNumberTest = ReturnType<typeof usePhoneNumberTest>

/** Gives the test of a phone number, for the schema of a form. No number passes too. */
export function usePhoneNumberTest() {
  const region = usePhoneRegion()
  return (text: string | null | undefined) => !text || isPhoneNumber(text, region)
}

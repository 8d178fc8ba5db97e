import {deviceInformation} from '@/platform/device/deviceInformation'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'

import {findRegion, isPhoneNumber} from './phoneNumber'

/** The region in which the user writes phone numbers: that of his account, or else of his device. */
export const usePhoneRegion = () =>
  findRegion(
    useSelector((state: RootState) =>
      selectIsSignedIn(state) ? selectUserAccount(state)?.locale : deviceInformation.region,
    ),
  )

export type PhoneNumberTest = ReturnType<typeof usePhoneNumberTest>

/** Returns the validation of a phone number for the schema of a form. An empty number is valid. */
export function usePhoneNumberTest() {
  const region = usePhoneRegion()
  return (text: string | null | undefined) => !text || isPhoneNumber(text, region)
}

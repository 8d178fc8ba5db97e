import {useDispatch} from 'react-redux'

import {showNotSaved} from '@/components/Form/showNotSaved'
import {TextRow} from '@/components/Form/TextRow'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {useInvalidNumberAlert} from '@/components/PhoneNumberInput/useInvalidNumberAlert'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {useKept, useKeptState} from '@/navigation/host/useKept'
import {createObservable} from '@/platform/observable/createObservable'
import {whenRefused} from '@/state/requests/change'
import type {RootState} from '@/state/rootReducer'
import {updatePhoneNumber} from '@/state/user/actions'
import {useSelector} from '@/state/useSelector'

/** Saves the phone number when the user leaves the field. */
export function PhoneNumberRow({stored}: {stored: string}) {
  const dispatch = useDispatch()
  const isOutdated = useSelector(({user}: RootState) => user.isOutdated)
  const isPhoneNumber = usePhoneNumberTest()
  const showInvalidNumber = useInvalidNumberAlert({isShownAfterwards: true})
  const [phoneNumber, setPhoneNumber] = useKeptState('phone number', () => stored)
  /** Whether the field contains unsaved changes of the user. */
  const isEdited = useKept('phone number is edited', () => createObservable(false))

  const save = () => {
    // The number may have been changed on another phone, which is unknown until the account is loaded.
    if (!isEdited.get() && (isOutdated || phoneNumber !== stored)) return
    if (!isPhoneNumber(phoneNumber)) {
      showInvalidNumber()
      return
    }
    isEdited.set(false)
    dispatch(
      whenRefused(updatePhoneNumber({phoneNumber}), () => {
        isEdited.set(true)
        showNotSaved()
      }),
    )
  }
  return (
    <TextRow
      label="Phone Number"
      InputAs={PhoneNumberTextInput}
      placeholder="Not Provided"
      value={phoneNumber}
      onChangeText={text => {
        isEdited.set(true)
        setPhoneNumber(text)
      }}
      submitBehavior="blurAndSubmit"
      onBlur={save}
    />
  )
}

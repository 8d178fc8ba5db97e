import {useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {TextRow} from '@/components/Form/TextRow'
import {PhoneNumberTextInput} from '@/components/PhoneNumberInput/PhoneNumberTextInput'
import {useInvalidNumberAlert} from '@/components/PhoneNumberInput/useInvalidNumberAlert'
import {usePhoneNumberTest} from '@/components/PhoneNumberInput/usePhoneRegion'
import {showAlert} from '@/platform/dialogs/dialogs'
import {whenRefused} from '@/state/requests/change'
import type {RootState} from '@/state/rootReducer'
import {updatePhoneNumber} from '@/state/user/actions'

/** Saves the number when the user leaves it. */
export function PhoneNumberRow({stored}: {stored: string}) {
  const dispatch = useDispatch()
  const isOutdated = useSelector(({user}: RootState) => user.isOutdated)
  const isPhoneNumber = usePhoneNumberTest()
  const tellInvalidNumber = useInvalidNumberAlert({isToldAfterwards: true})
  const [phoneNumber, setPhoneNumber] = useState(stored)
  /** Whether the user has typed something that the service does not have. */
  const isEdited = useRef(false)

  const save = () => {
    // Another phone may have changed the number since it was put here, which is not known before the account is told.
    if (!isEdited.current && (isOutdated || phoneNumber !== stored)) return
    if (!isPhoneNumber(phoneNumber)) {
      tellInvalidNumber()
      return
    }
    isEdited.current = false
    dispatch(
      whenRefused(updatePhoneNumber({phoneNumber}), () => {
        isEdited.current = true
        showAlert('Oops', 'Unable to save. Please try again.')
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
        isEdited.current = true
        setPhoneNumber(text)
      }}
      onBlur={save}
    />
  )
}

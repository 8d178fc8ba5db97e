import type {TextInputProps} from '@/components/TextInput/TextInput'

import {PhoneNumberField} from './PhoneNumberField'
import * as formats from './phoneNumber'

export const PhoneNumberTextInput = (props: TextInputProps) => (
  <PhoneNumberField {...props} formats={formats} />
)

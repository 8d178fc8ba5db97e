import {useState} from 'react'

import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useCloseButton} from '@/components/TopBarButton/closeButton'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'

import {normalizeHex} from './normalizeHex'

const CANCEL_BUTTON = 'hexColorInputScreenCancelButton'
const APPLY_BUTTON = 'hexColorInputSaveButton'

/** Lets the user type a colour as a hex code. */
export function HexColorInputScreen() {
  const value = useGlobalNavigationProps('HexColorInputScreen', 'value')
  const onSubmit = useGlobalNavigationProps('HexColorInputScreen', 'onSubmit')
  const [text, setText] = useState(value ?? '')
  const close = useCloseButton(CANCEL_BUTTON)

  const apply = () => {
    if (/^#([\da-f]{3}){1,2}$/i.test(text)) {
      onSubmit?.(text)
      close()
    } else {
      showAlert('Invalid HEX', 'Please check your HEX value and try entering again.')
    }
  }
  useTopBarButtonPress(APPLY_BUTTON, apply)

  return (
    <TableView style={{marginVertical: 30}}>
      <TableViewCell>
        <LabelWithRequiredIndicator style={{marginRight: 5}}>Hex</LabelWithRequiredIndicator>
        <RightAlignedTextInput
          InputAs={HexInput}
          accessibilityHint="Enter hex value"
          accessibilityLabel=""
          value={text}
          onChangeText={setText}
          returnKeyType="done"
          onSubmitEditing={apply}
          style={{flex: 1}}
        />
      </TableViewCell>
    </TableView>
  )
}

HexColorInputScreen.navigationOptions = {
  topBar: {
    title: {text: 'Custom Hex'},
    leftButtons: [cancelButton(CANCEL_BUTTON)],
    rightButtons: [{id: APPLY_BUTTON, text: 'Apply', fontFamily: fonts.helveticaNowBold}],
  },
}

const HexInput = ({onChangeText, ...props}: TextInputProps) => (
  <TextInput
    autoCorrect={false}
    autoComplete="off"
    {...props}
    onChangeText={text => onChangeText?.(normalizeHex(text))}
  />
)

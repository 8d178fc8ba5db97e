import {LabelWithRequiredIndicator} from '@/components/Form/LabelWithRequiredIndicator'
import {useForm} from '@/components/Form/useForm'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {RightAlignedTextInput} from '@/components/TextInput/RightAlignedTextInput'
import {TextInput, type TextInputProps} from '@/components/TextInput/TextInput'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import {useClose} from '@/navigation/commands/useClose'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'

import {normalizeHex} from './normalizeHex'

const APPLY_BUTTON = 'hexColorInputSaveButton'

/** Lets the user type a colour as a hex code. */
export function HexColorInputScreen() {
  const value = useGlobalNavigationProps('HexColorInputScreen', 'value')
  const onSubmit = useGlobalNavigationProps('HexColorInputScreen', 'onSubmit')
  const close = useClose('modal')

  const form = useForm({
    initialValues: {hex: value ?? ''},
    fields: {hex: {submits: true}},
    onSubmit({hex}) {
      if (/^#([\da-f]{3}){1,2}$/i.test(hex)) {
        onSubmit?.(hex)
        close()
      } else {
        form.finishSubmitting()
        showAlert('Invalid HEX', 'Please check your HEX value and try entering again.')
      }
    },
  })
  useTopBarButtonPress(APPLY_BUTTON, form.submit)

  return (
    <TableView style={{marginVertical: 30}}>
      <TableViewCell>
        <LabelWithRequiredIndicator style={{marginRight: 5}}>Hex</LabelWithRequiredIndicator>
        <RightAlignedTextInput
          {...form.input('hex')}
          InputAs={HexInput}
          accessibilityHint="Enter hex value"
          accessibilityLabel=""
          style={{flex: 1}}
        />
      </TableViewCell>
    </TableView>
  )
}

HexColorInputScreen.navigationOptions = {
  topBar: {
    title: {text: 'Custom Hex'},
    leftButtons: [cancelButton('hexColorInputScreenCancelButton')],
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

import {useRef, useState} from 'react'
import {type ScrollViewInstance, StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {FormPage} from '@/components/Form/FormPage'
import {useBusyOverlay} from '@/components/Loading/useBusyOverlay'
import {Text} from '@/components/Text/Text'
import {TextInput} from '@/components/TextInput/TextInput'
import {cancelButton} from '@/components/TopBarButton/cancelButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useRequest} from '@/state/requests/useRequest'
import {deleteAccount} from '@/state/user/actions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {WHAT_IS_LOST} from './explanation'
import {findHint, WORD} from './findHint'

/** In milliseconds: until the keyboard has opened. */
const KEYBOARD_TIME = 250

/** Deletes the account once the user has typed the confirmation. */
export const AccountDeletionInputConfirmationScreen: NavigationComponent = () => {
  const theme = useTheme()
  const page = useRef<ScrollViewInstance>(null)
  const [text, setText] = useState('')
  const [hint, setHint] = useState('')
  const {send, isSending} = useRequest({
    onError: () => showAlert('Uh Oh', 'Something went wrong, please try again.'),
  })
  useBusyOverlay(isSending)
  return (
    <FormPage ref={page} scrollsToField={false} style={styles.page}>
      <Text role="heading" style={[styles.large, styles.bold]}>
        Are you sure?
      </Text>
      <Text style={{lineHeight: 20}}>{WHAT_IS_LOST}</Text>
      <Text style={styles.large}>
        Type <Text style={[styles.large, styles.bold]}>{WORD}</Text> to proceed.
      </Text>
      <TextInput
        accessibilityLabel="Text input field"
        accessibilityHint={`Type ${WORD} to proceed.`}
        autoCapitalize="characters"
        autoCorrect={false}
        value={text}
        onChangeText={typed => {
          setText(typed)
          setHint(findHint(typed))
        }}
        onFocus={() => setTimeout(() => page.current?.scrollToEnd(), KEYBOARD_TIME)}
      />
      {hint && <Text aria-live="polite">{hint}</Text>}
      <Button
        disabled={text !== WORD}
        onPress={() => send(deleteAccount())}
        style={{marginBottom: 80, backgroundColor: theme['generic/red']}}
      >
        Permanently Delete
      </Button>
    </FormPage>
  )
}
AccountDeletionInputConfirmationScreen.navigationOptions = {
  topBar: {
    title: {text: 'Delete Account'},
    leftButtons: [cancelButton('accountDeletionInputConfirmationScreenCancelButton')],
  },
}

const styles = StyleSheet.create({
  page: {padding: 25, gap: 20},
  large: {fontSize: 16},
  bold: {fontFamily: fonts.helveticaNowBold},
})

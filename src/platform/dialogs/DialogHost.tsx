import {Modal, StyleSheet} from 'react-native'

import {Pressable} from '../presses/Pressable'
import {ActionSheet} from './ActionSheet'
import type {DialogLook} from './dialogs.types'
import {SystemAlert} from './SystemAlert'
import {closeDialog, useShownDialog} from './waitingDialogs'

/** Shows dialogs one at a time on Android: the system's alerts, and action sheets, which Android does not have. */
export function DialogHost({look}: {look: DialogLook}) {
  const dialog = useShownDialog()
  if (!dialog) return null
  const close = () => closeDialog(dialog)
  if (dialog.kind === 'alert') return <SystemAlert alert={dialog} onClose={close} />
  if (dialog.kind === 'menu') return null

  return (
    <Modal key={dialog.key} transparent animationType="fade" onRequestClose={close}>
      <Pressable accessible={false} style={styles.backdrop} onPress={close}>
        <ActionSheet dialog={dialog} look={look} onClose={close} />
      </Pressable>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    backgroundColor: '#00000066',
  },
})

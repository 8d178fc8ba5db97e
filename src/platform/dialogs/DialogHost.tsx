import {Modal, StyleSheet} from 'react-native'

import {Pressable} from '../presses/Pressable'
import {ActionSheet} from './ActionSheet'
import type {DialogLook} from './dialogs.types'
import {SystemAlert} from './SystemAlert'
import {closeDialog, useShownDialog} from './waitingDialogs'

/** Shows what has to wait for its turn on Android: its alerts, and the action sheets that it has none of its own for. */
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

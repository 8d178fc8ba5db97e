import {Modal, Pressable, StyleSheet} from 'react-native'

import {ActionSheet} from './ActionSheet'
import type {DialogLook} from './dialogs.types'
import {closeDialog, useShownDialog} from './waitingDialogs'

/** Draws what the phone has no dialog of its own for: Android's action sheets. */
export function DialogHost({look}: {look: DialogLook}) {
  const dialog = useShownDialog()
  if (dialog?.kind !== 'actionSheet') return null
  const close = () => closeDialog(dialog)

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

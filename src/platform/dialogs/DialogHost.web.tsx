import {useWindowInsets} from '../safeArea/safeArea'
import {ActionSheet} from './ActionSheet'
import {AlertCard} from './AlertCard'
import {DialogFrame} from './DialogFrame'
import type {AlertButton, DialogLook} from './dialogs.types'
import {MenuCard} from './MenuCard'
import {closeDialog, type ShownDialog, useShownDialog} from './waitingDialogs'

/** Draws the dialogs of the browser, one at a time. */
export function DialogHost({look}: {look: DialogLook}) {
  const dialog = useShownDialog()
  return dialog ? <Dialog key={dialog.key} dialog={dialog} look={look} /> : null
}

const centred = {alignItems: 'center', justifyContent: 'center'}
const atTheBottom = {alignItems: 'flex-end', justifyContent: 'center'}

function Dialog({dialog, look}: {dialog: ShownDialog; look: DialogLook}) {
  const {bottom} = useWindowInsets()
  const close = () => closeDialog(dialog)

  switch (dialog.kind) {
    case 'alert': {
      const {title, message, buttons, isCancelable, isUninvited} = dialog
      const press = (button: AlertButton) => {
        close()
        button.onPress?.()
      }
      const leave = () => {
        if (isCancelable) close()
      }
      const cancelling = buttons.find(({style}) => style === 'cancel')
      return (
        <DialogFrame
          role="alertdialog"
          label={title}
          placement={centred}
          isDimmed
          onLeave={leave}
          onEscape={() => (cancelling ? press(cancelling) : leave())}
        >
          <AlertCard {...{title, message, buttons, isUninvited, look}} onPress={press} />
        </DialogFrame>
      )
    }
    case 'actionSheet': {
      const {title, message} = dialog.sheet
      return (
        <DialogFrame
          role="dialog"
          label={title ?? message}
          placement={{...atTheBottom, paddingBottom: bottom}}
          isDimmed
          onLeave={close}
          onEscape={close}
        >
          <ActionSheet dialog={dialog} look={look} onClose={close} />
        </DialogFrame>
      )
    }
    case 'menu': {
      const {items, x, y} = dialog
      return (
        <DialogFrame
          role="menu"
          label={undefined}
          placement={{}}
          isDimmed={false}
          onLeave={close}
          onEscape={close}
        >
          <MenuCard {...{items, x, y, look}} onClose={close} />
        </DialogFrame>
      )
    }
  }
}

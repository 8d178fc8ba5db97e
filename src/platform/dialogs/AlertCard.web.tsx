import type {CSSProperties} from 'react'

import {isIOS} from '../device/operatingSystem'
import {useCouldBeSeen} from '../presses/useCouldBeSeen'
import {initialFocus} from './DialogFrame'
import type {AlertButton, DialogLook} from './dialogs.types'

interface Props {
  title: string
  message: string | undefined
  buttons: readonly AlertButton[]
  isUninvited: boolean
  look: DialogLook
  onPress: (button: AlertButton) => void
}

/** iOS puts the button that cancels on the left of two and below more than two; Android keeps the
 * order, the last one being what the alert is for. */
export function orderButtons(buttons: readonly AlertButton[], onIOS: boolean): AlertButton[] {
  const cancelling = buttons.filter(({style}) => style === 'cancel')
  const others = buttons.filter(({style}) => style !== 'cancel')
  if (!onIOS) return [...buttons]
  return buttons.length <= 2 ? [...cancelling, ...others] : [...others, ...cancelling]
}

/** The button that Enter presses: never a destructive one if there is another choice. */
export const safeButton = (buttons: readonly AlertButton[]): AlertButton | undefined =>
  buttons.find(({isPreferred}) => isPreferred) ??
  buttons.findLast(({style = 'default'}) => style === 'default') ??
  buttons.find(({style}) => style === 'cancel') ??
  buttons[0]

export function AlertCard({title, message, buttons, isUninvited, look, onPress}: Props) {
  const couldBeSeen = useCouldBeSeen()
  const onIOS = isIOS()
  const isStacked = buttons.length > (onIOS ? 2 : 3)
  const focused = safeButton(buttons)
  const textAlign = onIOS ? 'center' : 'left'

  return (
    <div
      style={{
        ...card,
        width: onIOS ? 272 : 320,
        borderRadius: onIOS ? 14 : 20,
        backgroundColor: look.surface,
        color: look.text,
        fontFamily: look.regularFont,
        textAlign,
        pointerEvents: isUninvited && !couldBeSeen ? 'none' : 'auto',
      }}
    >
      <div style={texts}>
        <h2 style={{margin: 0, fontSize: 18, lineHeight: 1.3, fontFamily: look.boldFont}}>
          {title}
        </h2>
        {message && (
          <p style={{margin: 0, fontSize: 14, lineHeight: 1.4, whiteSpace: 'pre-wrap'}}>
            {message}
          </p>
        )}
      </div>
      <div
        style={{
          display: 'flex',
          flexDirection: isStacked ? 'column' : 'row',
          // The buttons stand side by side as long as none has to wrap its text.
          flexWrap: onIOS ? 'nowrap' : 'wrap',
          justifyContent: 'flex-end',
          ...(onIOS ? {borderTop: `1px solid ${look.border}`} : {padding: 8, gap: 4}),
        }}
      >
        {orderButtons(buttons, onIOS).map((button, index) => (
          <button
            key={index}
            type="button"
            {...(button === focused && !isUninvited && initialFocus)}
            onClick={() => onPress(button)}
            style={{
              ...buttonStyle,
              ...(onIOS && {flex: isStacked ? 'none' : 1}),
              ...(onIOS &&
                index > 0 && {
                  [isStacked ? 'borderTop' : 'borderLeft']: `1px solid ${look.border}`,
                }),
              color: button.style === 'destructive' ? look.destructive : look.interactive,
              fontFamily: button === focused ? look.boldFont : look.regularFont,
            }}
          >
            {button.text}
          </button>
        ))}
      </div>
    </div>
  )
}

const card: CSSProperties = {
  maxWidth: 'calc(100% - 32px)',
  maxHeight: 'calc(100% - 32px)',
  overflowY: 'auto',
  overflowWrap: 'break-word',
}

const texts: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  gap: 8,
  padding: '20px 20px 16px',
}

const buttonStyle: CSSProperties = {
  minHeight: 44,
  padding: '8px 12px',
  border: 'none',
  borderRadius: 8,
  // The card clips what lies outside it.
  outlineOffset: -3,
  background: 'none',
  fontSize: 16,
  cursor: 'pointer',
}

import {type ComponentPropsWithRef, useContext, useEffect, useLayoutEffect, useRef} from 'react'
import {
  Platform,
  TextInput as PlatformTextInput,
  type TextInputInstance,
  type TextStyle,
} from 'react-native'

import {useTableViewCellContext} from '@/components/TableView/cellContext'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {isWindowGone} from '@/platform/appWindow/appWindow'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {noteInput} from '@/platform/presses/userPause'
import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'

import {useDefaultTextInputProps} from './defaultTextInputProps'
import {ErrorIdContext} from './errorContext'
import {keepCaret} from './keepCaret'

export type TextInputHandle = TextInputInstance

export interface TextInputProps
  extends Omit<ComponentPropsWithRef<typeof PlatformTextInput>, 'onBlur'> {
  onBlur?: (event: {target: unknown}) => void
}

/** The base of all text inputs. */
export function TextInput({
  accessibilityHint,
  accessibilityLabel,
  onBlur,
  onChange,
  ref,
  style,
  ...props
}: TextInputProps) {
  const {style: defaultStyle, ...colors} = useDefaultTextInputProps()
  const ownRef = useRef<TextInputHandle>(null)
  const input = typeof ref === 'object' && ref ? ref : ownRef
  const cell = useTableViewCellContext()
  const errorId = useContext(ErrorIdContext)
  const name = nameOf(accessibilityLabel, accessibilityHint, cell?.label || props.placeholder)
  useBlurWithScreen(() => {
    if (input.current?.isFocused()) onBlur?.({target: input.current})
  })

  return (
    <PlatformTextInput
      underlineColorAndroid="transparent"
      maxFontSizeMultiplier={MAX_FONT_SCALE}
      accessibilityLabel={name}
      accessibilityHint={accessibilityHint}
      aria-labelledby={name ? undefined : cell?.labelId}
      aria-describedby={errorId}
      aria-invalid={errorId !== undefined}
      {...colors}
      {...props}
      {...(props.keyboardType === 'number-pad' && digitKeyboard)}
      {...(Platform.OS === 'web' && props.autoFocus && firstInLayer)}
      ref={typeof ref === 'function' ? ref : input}
      onBlur={onBlur}
      onChange={event => {
        // A phone's keyboard is no part of the application, which would see no touch.
        noteInput()
        keepCaret(event)
        onChange?.(event)
      }}
      style={[defaultStyle, cell ? noRing : {outlineColor: colors.selectionColor}, style]}
    />
  )
}

/** On iOS the keyboard for numbers may have Arabic or Indian digits, which no field here understands. This one has
 * none, and is missing in React Native's types. */
const digitKeyboard: object =
  Platform.OS === 'ios' ? {keyboardType: 'ascii-capable-number-pad'} : {}

/** While something covers its screen, a browser does not focus a field. The screen focuses it later: see
 * `Layer`. */
const firstInLayer = {dataSet: {initialFocus: true}}

/** For a field whose parent draws the frame, in which a browser would draw a focus ring. */
export const noRing: TextStyle = {outlineStyle: 'solid', outlineWidth: 0}

/** The accessible name of a field. Browsers ignore hints, by which most fields differ. They use the label's id,
 * which iOS does not, and otherwise the placeholder, which iOS ignores as soon as there is text. */
const nameOf = (label: string | undefined, hint: string | undefined, otherwise?: string) =>
  Platform.OS === 'web' ? [label, hint].filter(Boolean).join(', ') || undefined : label || otherwise

/** On Android a field keeps the focus when another screen covers it, and nobody tells it that its own has closed. For the
 * form, the user has left the field. */
function useBlurWithScreen(onLeave: () => void) {
  const isScreenFocused = useIsScreenFocused()
  const wasScreenFocused = useRef(isScreenFocused)
  const leave = useLatestCallback(onLeave)
  useEffect(() => {
    const isLeft = wasScreenFocused.current && !isScreenFocused
    wasScreenFocused.current = isScreenFocused
    if (isLeft && isAndroid()) leave()
  }, [isScreenFocused, leave])
  useLayoutEffect(
    () => () => {
      const isClosed = Platform.OS !== 'web' && wasScreenFocused.current && !isWindowGone()
      if (isClosed) leave()
    },
    [leave],
  )
}

import {type ComponentPropsWithRef, useContext, useEffect, useRef} from 'react'
import {Platform, TextInput as PlatformTextInput, type TextStyle} from 'react-native'
import {useTableViewCellContext} from '@/components/TableView/cellContext'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {isAndroid} from '@/platform/device/operatingSystem'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {MAX_FONT_SCALE} from '@/platform/text/PlatformText'

import {useDefaultTextInputProps} from './defaultTextInputProps'
import {ErrorIdContext} from './errorContext'
import {keepCaret} from './keepCaret'

export type TextInputHandle = PlatformTextInput

export interface TextInputProps
  extends Omit<ComponentPropsWithRef<typeof PlatformTextInput>, 'onBlur'> {
  onBlur?: (event: {target: unknown}) => void
}

/** The field that all text is typed into. */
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
  const ownRef = useRef<PlatformTextInput>(null)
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
      {...(Platform.OS === 'web' && props.autoFocus && firstInLayer)}
      ref={typeof ref === 'function' ? ref : input}
      onBlur={onBlur}
      onChange={event => {
        keepCaret(event)
        onChange?.(event)
      }}
      style={[defaultStyle, cell ? noRing : {outlineColor: colors.selectionColor}, style]}
    />
  )
}

/** While something lies over its screen, a browser gives no field the focus. The screen does so later: see the layers
 * of the host. */
const firstInLayer = {dataSet: {initialFocus: true}}

/** For a field whose frame is drawn by what surrounds it. A browser would put a ring inside that. */
export const noRing: TextStyle = {outlineStyle: 'solid', outlineWidth: 0}

/** Browsers know no hints, and most fields differ in nothing else. They find the label of a row by its id, which an
 * iPhone does not, and fall back to the placeholder, which an iPhone forgets with the first letter. */
const nameOf = (label: string | undefined, hint: string | undefined, otherwise?: string) =>
  Platform.OS === 'web' ? [label, hint].filter(Boolean).join(', ') || undefined : label || otherwise

/** Android leaves the focus to a field whose screen is covered by another one. To a form, the user has
 * left the field. */
function useBlurWithScreen(onLeave: () => void) {
  const isScreenFocused = useIsScreenFocused()
  const wasScreenFocused = useRef(isScreenFocused)
  const leave = useLatestCallback(onLeave)
  useEffect(() => {
    const isLeft = wasScreenFocused.current && !isScreenFocused
    wasScreenFocused.current = isScreenFocused
    if (isLeft && isAndroid()) leave()
  }, [isScreenFocused, leave])
}

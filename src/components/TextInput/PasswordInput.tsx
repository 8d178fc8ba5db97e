import {useState} from 'react'
import {Platform, type StyleProp, View, type ViewStyle} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {useTableViewCellContext} from '@/components/TableView/cellContext'
import {Text} from '@/components/Text/Text'

import {useDefaultTextInputProps} from './defaultTextInputProps'
import {noRing, TextInput, type TextInputProps} from './TextInput'

interface PasswordInputProps extends Omit<TextInputProps, 'style'> {
  /** Whether the user chooses a new password, instead of entering an existing one. */
  isNew?: boolean
  /** The style of the field together with its button. */
  style?: StyleProp<ViewStyle>
}

const BUTTON_PADDING = 15

/** A password field with a button that shows the text. */
export function PasswordInput({
  isNew = false,
  onBlur,
  onFocus,
  style,
  ...props
}: PasswordInputProps) {
  const [isHidden, setIsHidden] = useState(true)
  const [isFocused, setIsFocused] = useState(false)
  const {style: inputStyle, selectionColor} = useDefaultTextInputProps()
  const isInCell = Boolean(useTableViewCellContext())
  // In a browser, the focus ring surrounds the field and its button.
  const hasRing = Platform.OS === 'web' && isFocused && !isInCell
  return (
    <View
      style={[
        {flexDirection: 'row', borderRadius: 5},
        hasRing && {outlineStyle: 'solid', outlineWidth: 2, outlineColor: selectionColor},
        style,
      ]}
    >
      <TextInput
        autoComplete={isNew ? 'new-password' : 'current-password'}
        textContentType={isNew ? 'newPassword' : 'password'}
        {...props}
        onFocus={event => {
          setIsFocused(true)
          onFocus?.(event)
        }}
        onBlur={event => {
          setIsFocused(false)
          onBlur?.(event)
        }}
        secureTextEntry={isHidden}
        autoCapitalize="none"
        autoCorrect={false}
        style={{
          ...noRing,
          flex: 1,
          paddingRight: 0,
          borderRightWidth: 0,
          borderTopRightRadius: 0,
          borderBottomRightRadius: 0,
        }}
      />
      <View
        style={[
          inputStyle,
          {
            alignItems: 'stretch',
            paddingRight: 0,
            // Aligns the button's label with the values of other rows.
            marginRight: isInCell ? -BUTTON_PADDING : 0,
            borderLeftWidth: 0,
            borderTopLeftRadius: 0,
            borderBottomLeftRadius: 0,
          },
        ]}
      >
        <BorderlessButton
          onPress={() => setIsHidden(!isHidden)}
          style={{flex: 1, justifyContent: 'center', paddingHorizontal: BUTTON_PADDING}}
        >
          <Text style={{fontSize: 10, textTransform: 'uppercase'}}>
            {isHidden ? 'Show' : 'Hide'}
          </Text>
        </BorderlessButton>
      </View>
    </View>
  )
}

/*
 * Provides the button that leads to typing the device's number, and the command behind it. They
 * are separate, so that a screen can do something else before the command, as the scanner does
 * when it closes itself.
 */
import {StyleSheet, View} from 'react-native'

import {TextButton, type TextButtonProps} from '@/components/Button/TextButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {DeviceEntry} from '@/state/globalNavigationProps/inputs'
import {fonts} from '@/themes/fontFamilies'

/**
 * The screen gets a stack of its own, which gives the modal a top bar for its close button.
 */
export const openManualEntry = (entry: DeviceEntry) =>
  ThrottleNavigation.showModal({stack: {children: [screen('ManualIMEIEntryScreen', entry)]}})

/**
 * Only these two props are passed on, so callers cannot replace the label.
 */
interface TypeInButtonProps extends Pick<TextButtonProps, 'onPress' | 'style'> {
  color: string
}

/** Opens the screen on which the user types the device's number. */
export const TypeInButton = ({color, ...props}: TypeInButtonProps) => (
  <TextButton aria-label="Enter IMEI" {...props}>
    <View style={styles.label}>
      <Icon name="keyboard" size={20} color={color} />
      <Text style={{color, fontFamily: fonts.helveticaNowBold}}>Enter IMEI</Text>
    </View>
  </TextButton>
)

const styles = StyleSheet.create({
  label: {flexDirection: 'row', alignItems: 'center', gap: 8},
})

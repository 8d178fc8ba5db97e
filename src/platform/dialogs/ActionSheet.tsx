import {ScrollView, StyleSheet, Text, useWindowDimensions, View} from 'react-native'

import {Pressable} from '../presses/Pressable'
import {useNavigationBarHeight} from '../safeArea/safeArea'
import type {DialogLook} from './dialogs.types'
import {besideAnchor} from './sheetPlacement'
import type {ActionSheetDialog} from './waitingDialogs'

interface Props {
  dialog: ActionSheetDialog
  look: DialogLook
  onClose: () => void
}

/** The options of an action sheet, with "Cancel" in a card of its own below. */
export function ActionSheet({dialog, look, onClose}: Props) {
  const {title, message, options} = dialog.sheet
  const own = dialog.look
  const window = useWindowDimensions()
  const barHeight = useNavigationBarHeight()
  const placement = dialog.anchor
    ? besideAnchor(dialog.anchor, window, barHeight)
    : [styles.atTheBottom, {marginBottom: barHeight}]
  const card = [styles.card, {backgroundColor: look.surface}, own.containerStyle]
  const border = {borderTopColor: own.containerStyle?.borderColor ?? look.border}
  const hasHeading = Boolean(title || message)
  const optionText = [
    styles.optionText,
    {color: own.tintColor ?? look.interactive, fontFamily: look.regularFont},
    own.textStyle,
  ]

  return (
    <View style={[styles.sheet, placement]}>
      <ScrollView style={card} contentContainerStyle={styles.options}>
        {hasHeading && (
          <View style={styles.heading}>
            {title && (
              <Text
                maxFontSizeMultiplier={look.maxFontScale}
                accessibilityRole="header"
                style={[
                  styles.headingText,
                  {color: look.text, fontFamily: look.boldFont},
                  own.titleTextStyle,
                ]}
              >
                {title}
              </Text>
            )}
            {message && (
              <Text
                maxFontSizeMultiplier={look.maxFontScale}
                style={[
                  styles.headingText,
                  {color: look.secondaryText, fontFamily: look.regularFont},
                  own.messageTextStyle,
                ]}
              >
                {message}
              </Text>
            )}
          </View>
        )}
        {options.map((option, index) => (
          <Pressable
            key={option.title}
            accessibilityRole="button"
            onPress={() => {
              onClose()
              option.onPress()
            }}
            style={({pressed}) => [
              styles.option,
              (index > 0 || hasHeading) && [styles.separated, border],
              pressed && styles.pressed,
            ]}
          >
            <Text
              maxFontSizeMultiplier={look.maxFontScale}
              style={[optionText, option.isDestructive && {color: look.destructive}]}
            >
              {option.title}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View style={[card, styles.cancel]}>
        <Pressable
          accessibilityRole="button"
          onPress={onClose}
          style={({pressed}) => [styles.option, pressed && styles.pressed]}
        >
          <Text
            maxFontSizeMultiplier={look.maxFontScale}
            style={[optionText, {fontFamily: look.boldFont}]}
          >
            Cancel
          </Text>
        </Pressable>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {padding: 8, gap: 8},
  atTheBottom: {width: '100%', maxWidth: 480, maxHeight: '90%'},
  card: {borderRadius: 14, flexGrow: 0, flexShrink: 1},
  cancel: {flexShrink: 0},
  options: {flexGrow: 0},
  heading: {padding: 16, gap: 4},
  headingText: {fontSize: 13, textAlign: 'center'},
  option: {minHeight: 56, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center'},
  optionText: {fontSize: 18, textAlign: 'center'},
  separated: {borderTopWidth: StyleSheet.hairlineWidth},
  pressed: {opacity: 0.5},
})

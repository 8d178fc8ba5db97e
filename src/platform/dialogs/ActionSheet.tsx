import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native'

import type {ActionSheetOptions, DialogLook} from './dialogs.types'

interface Props {
  options: ActionSheetOptions
  look: DialogLook
  onSelect: (index: number) => void
}

/** The options of an action sheet, with the one that cancels in a card of its own below. */
export function ActionSheet({options: sheet, look, onSelect}: Props) {
  const {title, message, options, cancelButtonIndex} = sheet
  const card = [styles.card, {backgroundColor: look.surface}, sheet.containerStyle]
  const separated = [styles.separated, {borderTopColor: look.border}]
  const hasHeading = Boolean(title || message)

  const option = (index: number, isFirst: boolean) => (
    <Pressable
      key={index}
      accessibilityRole="button"
      onPress={() => onSelect(index)}
      style={({pressed}) => [styles.option, !isFirst && separated, pressed && styles.pressed]}
    >
      <Text
        maxFontSizeMultiplier={look.maxFontScale}
        style={[
          styles.optionText,
          {color: sheet.tintColor ?? look.interactive, fontFamily: look.regularFont},
          sheet.textStyle,
          index === sheet.destructiveButtonIndex && {color: look.destructive},
          index === cancelButtonIndex && {fontFamily: look.boldFont},
        ]}
      >
        {options[index]}
      </Text>
    </Pressable>
  )
  const others = options.map((_, index) => index).filter(index => index !== cancelButtonIndex)

  return (
    <View style={styles.sheet}>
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
                  sheet.titleTextStyle,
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
                  sheet.messageTextStyle,
                ]}
              >
                {message}
              </Text>
            )}
          </View>
        )}
        {others.map((index, position) => option(index, position === 0 && !hasHeading))}
      </ScrollView>
      {cancelButtonIndex !== undefined && cancelButtonIndex < options.length && (
        <View style={[card, styles.cancel]}>{option(cancelButtonIndex, true)}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  sheet: {width: '100%', maxWidth: 480, maxHeight: '90%', padding: 8, gap: 8},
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

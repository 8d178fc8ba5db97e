import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface StepProps {
  /** Covers the card behind everything. */
  background?: ReactNode
  /** Scrolls above the call to action. */
  children: ReactNode
  callToAction?: ReactNode
  onBack?: () => void
}

/** What each step of an installation is drawn in. */
export function Step({background, callToAction, children, onBack}: StepProps) {
  const theme = useTheme()
  return (
    <View style={styles.step}>
      {background}
      <ScrollView contentContainerStyle={styles.body}>{children}</ScrollView>
      {callToAction && (
        <View style={[styles.callToAction, {backgroundColor: theme['surface/activation/bottom']}]}>
          {callToAction}
        </View>
      )}
      {onBack && (
        <BorderlessButton aria-label="Back" onPress={onBack} style={styles.back}>
          <Icon name="back" color={theme['text/interactive']} />
        </BorderlessButton>
      )}
    </View>
  )
}

/** Small phones need the room for what is to be read. */
export const usePictureHeight = () => Math.min(200, useWindowDimensions().height * 0.24)

export const PictureBox = ({children}: {children: ReactNode}) => (
  <View style={[styles.picture, {height: usePictureHeight()}]}>{children}</View>
)

export const Title = ({children}: {children: ReactNode}) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
)

export function InformationBox({children}: {children: ReactNode}) {
  const theme = useTheme()
  return <View style={[styles.box, {backgroundColor: theme['surface/card']}]}>{children}</View>
}

const styles = StyleSheet.create({
  step: {flex: 1},
  body: {flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20, gap: 15},
  callToAction: {paddingHorizontal: 20, paddingTop: 10, paddingBottom: 20, gap: 10},
  back: {
    position: 'absolute',
    top: 10,
    left: 0,
    width: 50,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: {paddingTop: 20},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 24, textAlign: 'center'},
  box: {padding: 20, borderRadius: 10, gap: 10},
})

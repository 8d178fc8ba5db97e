import {type ReactNode, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'

import {FADING_HEIGHT, FadingEnd} from '@/components/Gradient/FadingEnd'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface StepProps {
  /** Fills the card behind the content. */
  background?: ReactNode
  /** Scrolls above the button. */
  children: ReactNode
  callToAction?: ReactNode
  onBack?: () => void
}

const LEAST_PICTURE = 80

/** The layout of an installation step. */
export function Step({background, callToAction, children, onBack}: StepProps) {
  const theme = useTheme()
  const surface = theme['surface/activation/bottom']
  return (
    <View style={styles.step}>
      {background}
      <ScrollView contentContainerStyle={styles.body}>{children}</ScrollView>
      <View style={callToAction ? [styles.callToAction, {backgroundColor: surface}] : undefined}>
        <FadingEnd color={surface} />
        {callToAction}
      </View>
      {onBack && (
        <BorderlessButton aria-label="Back" onPress={onBack} style={styles.back}>
          <Icon name="back" color={theme['text/interactive']} />
        </BorderlessButton>
      )}
    </View>
  )
}

/** Fills the space that the texts leave free, which may be very little on a low card. */
export function PictureBox({children}: {children: ReactNode}) {
  const [isTooLow, setIsTooLow] = useState(false)
  return (
    <View
      onLayout={({nativeEvent}) => setIsTooLow(nativeEvent.layout.height < LEAST_PICTURE)}
      style={styles.pictureBox}
    >
      {!isTooLow && <View style={styles.picture}>{children}</View>}
    </View>
  )
}

export const Title = ({children}: {children: ReactNode}) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
)

export function InformationBox({children}: {children: ReactNode}) {
  const theme = useTheme()
  const colors = {backgroundColor: theme['surface/card'], borderColor: theme['border/primary']}
  return <View style={[styles.box, colors]}>{children}</View>
}

const styles = StyleSheet.create({
  step: {flex: 1},
  body: {flexGrow: 1, paddingHorizontal: 20, paddingBottom: FADING_HEIGHT, gap: 15},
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
  // High enough to keep what follows below the back button.
  pictureBox: {flexGrow: 1, flexBasis: 0, minHeight: 30, maxHeight: 200},
  picture: {...StyleSheet.absoluteFill, paddingTop: 20},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 24, textAlign: 'center'},
  box: {padding: 20, borderWidth: StyleSheet.hairlineWidth, borderRadius: 10, gap: 10},
})

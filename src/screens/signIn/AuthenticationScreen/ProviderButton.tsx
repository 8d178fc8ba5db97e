/*
 * Draws the square button that the providers share, with the logo as its content and the input
 * colour of the theme as its background.
 */
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {useTheme} from '@/themes/useTheme'

interface ProviderButtonProps {
  /** The provider's logo. */
  children: ReactNode
  /**
   * Only read out, not shown: "Google" becomes "Continue with Google".
   */
  name: string
  onPress: () => void
}

export function ProviderButton({children, name, onPress}: ProviderButtonProps) {
  const theme = useTheme()
  return (
    <Button
      aria-label={`Continue with ${name}`}
      onPress={onPress}
      style={[styles.button, {backgroundColor: theme['surface/input']}]}
    >
      {children}
    </Button>
  )
}

/**
 * The margins of neighbours add up, leaving 20 between two logos' buttons.
 */
const styles = StyleSheet.create({
  button: {width: 45, height: 45, minHeight: 45, marginHorizontal: 10, paddingHorizontal: 0},
})

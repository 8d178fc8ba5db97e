import {Image} from 'expo-image'
import {useState} from 'react'
import {StyleSheet} from 'react-native'

import {Checkbox} from '@/components/Checkbox/Checkbox'
import type {OAuthClient} from '@/state/makerOAuthRequest/actions'
import {useTheme} from '@/themes/useTheme'

interface IntegrationRowProps {
  oauthClient: OAuthClient
  disabled: boolean
  onPress: () => void
}

/** An integration that the user can select. */
export function IntegrationRow({
  disabled,
  oauthClient: {authorized, logoUrl, name},
  onPress,
}: IntegrationRowProps) {
  const theme = useTheme()
  const [isLogoBroken, setIsLogoBroken] = useState(false)
  return (
    <Checkbox
      isChecked={authorized}
      accessibilityLabel={name}
      disabled={disabled}
      onPress={onPress}
      label={
        logoUrl && !isLogoBroken ? (
          <Image
            accessibilityLabel=""
            source={logoUrl}
            contentFit="contain"
            contentPosition="left"
            onError={() => setIsLogoBroken(true)}
            style={styles.logo}
          />
        ) : (
          name
        )
      }
      style={[
        styles.row,
        {
          backgroundColor: theme['surface/cell'],
          borderColor: theme[authorized ? 'button/primary' : 'border/primary'],
        },
      ]}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    height: 70,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 10,
    boxShadow: '0 1px 3px #0000001a',
  },
  logo: {flex: 1, minWidth: 140, height: 40},
})

import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {RectButton, type RectButtonProps} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {useSeverityColor} from '@/components/WeatherAlert/useSeverityColor'
import {WeatherAlertUniqueId} from '@/components/WeatherAlert/WeatherAlertUniqueId'
import type {WeatherAlertRecord} from '@/state/weatherAlerts/weatherAlert'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface WeatherAlertCardProps extends Pick<RectButtonProps, 'disabled' | 'onPress'> {
  alert: WeatherAlertRecord
  /** Shown below the name of the alert. */
  children?: ReactNode
}

/** A weather alert in a list. */
export function WeatherAlertCard({alert, children, ...props}: WeatherAlertCardProps) {
  const theme = useTheme()
  const severityColor = useSeverityColor(alert.severity)
  return (
    <RectButton
      {...props}
      style={[
        styles.card,
        {backgroundColor: theme['surface/card'], borderColor: theme['border/primary']},
      ]}
    >
      <View style={[styles.severity, {backgroundColor: severityColor}]} />
      <View style={styles.header}>
        <Text numberOfLines={2} style={styles.title}>
          {alert.event}
        </Text>
        {alert.uniqueId && <WeatherAlertUniqueId uniqueId={alert.uniqueId} fontSize={12} />}
      </View>
      {children}
    </RectButton>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: 15,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.1)',
  },
  severity: {height: 5, borderRadius: 2.5, marginBottom: 10},
  header: {flexDirection: 'row', alignItems: 'center', gap: 10},
  title: {flex: 1, fontFamily: fonts.helveticaNowBold, fontSize: 16},
})

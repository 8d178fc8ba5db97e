import type {ReactElement} from 'react'
import {StyleSheet} from 'react-native'

import {Text} from '@/components/Text/Text'
import {fonts} from '@/themes/fontFamilies'

interface VehicleStatInfoProps {
  Icon: ReactElement
  title: string
  subtitle: string
}

/** The heading of a screen about the state of a part of the vehicle. */
export const VehicleStatInfo = ({Icon, title, subtitle}: VehicleStatInfoProps) => (
  <>
    {Icon}
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.subtitle}>{subtitle}</Text>
  </>
)

const styles = StyleSheet.create({
  title: {
    maxWidth: 300,
    marginTop: 20,
    fontFamily: fonts.helveticaNowBold,
    fontSize: 28,
    textAlign: 'center',
  },
  subtitle: {marginTop: 5, fontSize: 16, lineHeight: 20, textAlign: 'center'},
})

import {StyleSheet} from 'react-native'

import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {VisibleArea} from './VisibleArea'

export function NoTripsFoundView() {
  const theme = useTheme()
  return (
    <VisibleArea>
      <Icon name="route" size={40} color={theme['text/placeholder']} />
      <Text style={styles.title}>No trips found.</Text>
      <Text style={[styles.explanation, {color: theme['text/body-2']}]}>
        They appear here as soon as the vehicle is driven.
      </Text>
    </VisibleArea>
  )
}

const styles = StyleSheet.create({
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18},
  explanation: {textAlign: 'center'},
})

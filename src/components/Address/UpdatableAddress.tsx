import {useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

import {SkeletonView} from '@/components/Loading/SkeletonView'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {RectButton} from '@/components/Pressable/RectButton'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {sign} from '@/platform/accessibility/sign'
import {useTheme} from '@/themes/useTheme'

import {trimCountry} from './trimCountry'
import {type UpdatableAddressOptions, useUpdatableAddress} from './useUpdatableAddress'

interface UpdatableAddressProps extends UpdatableAddressOptions {
  numberOfLines?: number
  fontSize?: number
  /** How the offer to update the address looks. */
  variant?: 'text' | 'button'
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** The street address of a coordinate that may change. */
export function UpdatableAddress({
  numberOfLines = 2,
  fontSize = 14,
  variant = 'text',
  onPress,
  style,
  ...options
}: UpdatableAddressProps) {
  const theme = useTheme()
  const {address, state, refresh} = useUpdatableAddress(options)
  const [height, setHeight] = useState(fontSize)

  if (state === 'finding')
    return (
      <View aria-busy {...sign('Looking up the address')} style={[styles.box, {height}, style]}>
        <SkeletonView style={{height: fontSize}} />
      </View>
    )
  if (state === 'refreshable')
    return (
      <View style={[styles.row, style]}>
        <RefreshButton variant={variant} fontSize={fontSize} onPress={refresh} />
      </View>
    )
  const text = (
    <Text
      numberOfLines={numberOfLines}
      onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}
      style={{fontSize, color: theme[onPress ? 'text/link' : 'text/body']}}
    >
      {onPress ? trimCountry(address ?? '') : address}
    </Text>
  )
  return (
    <View style={style}>
      {onPress ? <BorderlessButton onPress={onPress}>{text}</BorderlessButton> : text}
    </View>
  )
}

interface RefreshButtonProps {
  variant: 'text' | 'button'
  fontSize: number
  onPress: () => void
}

function RefreshButton({variant, fontSize, onPress}: RefreshButtonProps) {
  const theme = useTheme()
  const isButton = variant === 'button'
  const size = isButton ? 0.85 * fontSize : fontSize
  const color = theme[isButton ? 'text/interactive' : 'text/link']
  const label = (
    <>
      <Icon name="refresh" size={size * 1.15} color={color} />
      <Text style={{fontSize: size, color}}>Refresh Address</Text>
    </>
  )
  return isButton ? (
    <RectButton
      onPress={onPress}
      style={[styles.row, styles.button, {backgroundColor: theme['button/card-map']}]}
    >
      {label}
    </RectButton>
  ) : (
    <BorderlessButton hitSlop={LINE_MARGIN} onPress={onPress} style={styles.row}>
      {label}
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  box: {justifyContent: 'center'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 5},
  button: {paddingHorizontal: 10, paddingVertical: 5, borderRadius: 8},
})

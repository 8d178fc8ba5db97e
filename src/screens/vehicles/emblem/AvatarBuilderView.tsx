import {Image} from 'expo-image'
import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
} from 'react-native-reanimated'

import {ActivityIndicator} from '@/components/ActivityIndicator/ActivityIndicator'
import {ColorPicker} from '@/components/ColorPicker/ColorPicker'
import {type HsvColor, hsvToHex, hsvToHslStringWorklet} from '@/components/ColorPicker/hsvColor'
import {useSharedState} from '@/components/Motion/useSharedState'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import {Tab} from '@/components/SwipeableTabs/Tab'
import {TabBar} from '@/components/SwipeableTabs/TabBar'
import {TabTitle} from '@/components/SwipeableTabs/TabTitle'
import {isWindowLow} from '@/components/Window/useIsWindowLow'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useTheme} from '@/themes/useTheme'

import type {EmblemColors} from './useEmblem'
import {useEmblemTemplate} from './useEmblemTemplate'

/** The diameter of the vehicle's picture while the user changes it. */
export const VEHICLE_AVATAR_BUILDER_SIZE = 135

interface AvatarBuilderViewProps {
  vehicleId: string
  colors: EmblemColors
  onTemplateImageLoadError: () => void
  /** Leaves room for what covers the lower edge. */
  bottomInset: number
}

/** Lets the user choose the two colours of a vehicle's emblem, with a preview. */
export function AvatarBuilderView({
  vehicleId,
  colors: {background, foreground},
  onTemplateImageLoadError,
  bottomInset,
}: AvatarBuilderViewProps) {
  const theme = useTheme()
  const {height, width} = useWindowDimensions()
  const isLow = isWindowLow(height) && width >= 740
  const [hasFailed, setHasFailed] = useState(false)
  const template = useEmblemTemplate(vehicleId, {
    onError() {
      setHasFailed(true)
      onTemplateImageLoadError()
    },
  })
  const fill = useAnimatedStyle(() => ({
    backgroundColor: hsvToHslStringWorklet(background.hsv.get()),
  }))

  return (
    <View style={[styles.view, isLow && styles.low]}>
      <Animated.View style={[styles.preview, {borderColor: theme['border/primary']}, fill]}>
        {!hasFailed && <ColorChangingEmblem template={template} color={foreground.hsv} />}
      </Animated.View>
      <SwipeableTabs swipeEnabled={false} style={styles.tabs}>
        <TabBar>
          <Tab>
            <TabTitle>Background</TabTitle>
          </Tab>
          <Tab>
            <TabTitle>Emblem</TabTitle>
          </Tab>
        </TabBar>
        <SwipeableTabViews>
          {[background, foreground].map((color, index) => (
            <ScrollView
              key={index === 0 ? 'background' : 'emblem'}
              contentContainerStyle={[styles.picker, {paddingBottom: bottomInset + 20}]}
            >
              <ColorPicker color={color} />
            </ScrollView>
          ))}
        </SwipeableTabViews>
      </SwipeableTabs>
    </View>
  )
}

interface ColorChangingEmblemProps {
  /** Null while it is being loaded. */
  template: string | null
  color: SharedValue<HsvColor>
}

/** The preview follows the colour picker without a render. */
function ColorChangingEmblem({template, color}: ColorChangingEmblemProps) {
  const tintColor = useSharedState(useDerivedValue(() => hsvToHex(color.get())))
  if (template === null) return <ActivityIndicator size="large" color={tintColor} />
  return (
    <Image
      accessibilityLabel=""
      source={template}
      contentFit="contain"
      tintColor={tintColor}
      style={styles.emblem}
    />
  )
}

const styles = StyleSheet.create({
  view: {flex: 1},
  // In a low window the colours are beside the emblem.
  low: {flexDirection: 'row', paddingLeft: 30},
  preview: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: VEHICLE_AVATAR_BUILDER_SIZE,
    height: VEHICLE_AVATAR_BUILDER_SIZE,
    marginVertical: 20,
    borderRadius: VEHICLE_AVATAR_BUILDER_SIZE / 2,
    borderWidth: StyleSheet.hairlineWidth,
    overflow: 'hidden',
  },
  emblem: {width: '100%', height: '100%'},
  tabs: {flex: 1},
  picker: {alignItems: 'center', paddingTop: 30},
})

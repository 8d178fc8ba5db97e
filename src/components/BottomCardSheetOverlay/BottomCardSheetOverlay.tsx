import {
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react'
import {
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'

import {BottomSheetModal} from '@/components/Sheet/BottomSheetModal'
import {BOTTOM_SHEET_BORDER_RADIUS} from '@/components/Sheet/borderRadius'
import {createBottomSheet} from '@/components/Sheet/createBottomSheet'
import {SheetScrollArea} from '@/components/Sheet/SheetScrollArea'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {DEFAULT_BACK_BUTTON_ID} from '@/navigation/host/goBack'
import type {ScreenOptions} from '@/navigation/host/host.types'
import {HostedInstanceContext, useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {Logger} from '@/platform/logger/Logger'
import {Pressable} from '@/platform/presses/Pressable'
import {useTheme} from '@/themes/useTheme'

export interface BottomCardSheetHandle {
  /** The callback runs once the card and its overlay are closed, so it can open the next screen. */
  dismiss(callback?: () => void): void
}

interface BottomCardSheetOverlayProps {
  ref?: Ref<BottomCardSheetHandle>
  /** The name of the card for screen readers. */
  name: string
  /** The height of the card. In a low window it is less, and the content scrolls. */
  height: number
  /** The style of the card. */
  style?: StyleProp<ViewStyle>
  /** Called once the card and its overlay are gone, whatever closed them. */
  onDismiss?: () => void
  children: ReactNode
}

const card = createBottomSheet('BottomCardSheetOverlay')
/** Stays free above the card, so that there is room for the press that closes it. */
const ROOM_ABOVE = 40

/** A card at the bottom of the window, over everything else. It is the whole content of an overlay, whose
 * options are its own `navigationOptions`. */
export function BottomCardSheetOverlay(props: BottomCardSheetOverlayProps) {
  const height = Math.min(props.height, useWindowDimensions().height - ROOM_ABOVE)
  return (
    <card.Provider snapPoints={[height]}>
      <Card {...props} height={height} />
    </card.Provider>
  )
}

BottomCardSheetOverlay.navigationOptions = {
  layout: {componentBackgroundColor: 'transparent'},
  statusBar: {drawBehind: true},
} satisfies ScreenOptions

function Card({children, height, name, onDismiss, ref, style}: BottomCardSheetOverlayProps) {
  const theme = useTheme()
  const {componentId, key} = useContext(HostedInstanceContext)
  const sheet = card.useSheet()
  const afterwards = useRef<() => void>(undefined)

  const dismiss = (callback?: () => void) => {
    // The second press of a double click may land beside the closing card, and must not remove the callback.
    afterwards.current = callback ?? afterwards.current
    sheet.dismiss()
  }
  useImperativeHandle(ref, () => ({dismiss}))
  useTopBarButtonPress(DEFAULT_BACK_BUTTON_ID, () => dismiss())
  useEffect(() => sheet.present(), [sheet])
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {name})
  }, [componentId, name])

  const leave = () => {
    screenHost.close(key, 'screen').then(() => {
      onDismiss?.()
      afterwards.current?.()
    }, Logger.error)
  }
  // Before the card has opened, a press beside it is the second tap on what opened it.
  const pressBeside = () => sheet.hasPresented.get() && dismiss()
  const dimmed = useAnimatedStyle(() => ({opacity: sheet.animatedSnapPosition.get() / height}))

  const {backgroundColor = theme['surface/card']} = StyleSheet.flatten(style) ?? {}
  return (
    <GestureHandlerRootView style={{flex: 1}}>
      <Animated.View style={[StyleSheet.absoluteFill, dimmed]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={pressBeside}
          style={{flex: 1, backgroundColor: `${theme['generic/black']}66`}}
        />
      </Animated.View>
      <BottomSheetModal sheet={sheet} enablePanDownToClose onDismiss={leave}>
        <View
          onAccessibilityEscape={() => dismiss()}
          style={[styles.card, {backgroundColor}, style]}
        >
          <SheetScrollArea<ScrollViewInstance>>
            {scrollProps => (
              <Animated.ScrollView
                {...scrollProps}
                bounces={false}
                contentContainerStyle={styles.content}
              >
                {children}
              </Animated.ScrollView>
            )}
          </SheetScrollArea>
          {/* The content scrolls away below it. */}
          <View style={[styles.handle, {backgroundColor}]}>
            <View style={[styles.line, {backgroundColor: theme['control/handle-line']}]} />
          </View>
        </View>
      </BottomSheetModal>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({
  card: {
    pointerEvents: 'auto',
    flex: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    overflow: 'hidden',
    borderTopLeftRadius: BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: BOTTOM_SHEET_BORDER_RADIUS,
  },
  content: {flexGrow: 1},
  handle: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    alignItems: 'center',
    paddingTop: 8,
    paddingBottom: 2,
    pointerEvents: 'none',
  },
  line: {width: 36, height: 4, borderRadius: 2},
})

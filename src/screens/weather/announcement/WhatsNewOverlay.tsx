import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {useSharedValue} from 'react-native-reanimated'
import {useDispatch} from 'react-redux'

import {NewBadge} from '@/components/Badge/NewBadge'
import {useAllRules} from '@/components/NotificationRules/useAllRules'
import {DimmerView} from '@/components/Overlay/DimmerView'
import {WrapperView} from '@/components/Overlay/WrapperView'
import {Pager, type PagerHandle} from '@/components/Pager/Pager'
import {useWindowDimensions} from '@/components/Window/WindowDimensionsProvider'
import {useClose} from '@/navigation/commands/useClose'
import {DEFAULT_BACK_BUTTON_ID} from '@/navigation/host/goBack'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {FEATURE_KEYS, setHasSeenFeature} from '@/state/whatsNew/actions'
import {useTheme} from '@/themes/useTheme'

import {VehiclesPage} from './VehiclesPage'
import {WhatsNewPage} from './WhatsNewPage'

/** Announces weather alerts and traffic on the map once, and lets the user switch them on. */
export const WhatsNewOverlay: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const closeOverlay = useClose()
  const {rules, fetch} = useAllRules()
  const window = useWindowDimensions()
  const [newsHeight, setNewsHeight] = useState<number | null>(null)
  const size = {
    width: Math.min(350, 0.85 * window.width),
    height: Math.min(newsHeight ?? 500, 500, 0.85 * window.height),
  }
  const pager = useRef<PagerHandle>(null)
  const offset = useSharedValue(0)

  function close() {
    dispatch(setHasSeenFeature(FEATURE_KEYS.weather))
    closeOverlay()
  }
  useTopBarButtonPress(DEFAULT_BACK_BUTTON_ID, close)
  return (
    <GestureHandlerRootView style={{flex: 1}}>
      <DimmerView />
      <WrapperView>
        <View style={[size, newsHeight === null && styles.unmeasured]}>
          <Pager
            ref={pager}
            enabled={false}
            offset={offset}
            pageWidth={size.width}
            style={[styles.card, {backgroundColor: theme['surface/card-map']}]}
          >
            <WhatsNewPage
              fetch={fetch}
              onVehiclesPress={() => pager.current?.scrollToIndex(1)}
              onClosePress={close}
              onMeasured={setNewsHeight}
            />
            <VehiclesPage
              rules={rules}
              fetch={fetch}
              onBackPress={() => pager.current?.scrollToIndex(0)}
            />
          </Pager>
          <View style={styles.badge}>
            <NewBadge />
          </View>
        </View>
      </WrapperView>
    </GestureHandlerRootView>
  )
}
WhatsNewOverlay.navigationOptions = {
  name: "What's New",
  layout: {componentBackgroundColor: 'transparent'},
}

const styles = StyleSheet.create({
  unmeasured: {opacity: 0},
  card: {flex: 1, borderRadius: 20},
  badge: {position: 'absolute', top: -15, alignSelf: 'center'},
})

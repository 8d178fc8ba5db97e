import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {useStore} from 'react-redux'

import {
  type BottomCardSheetHandle,
  BottomCardSheetOverlay,
} from '@/components/BottomCardSheetOverlay/BottomCardSheetOverlay'
import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Icon} from '@/icons/Icon'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {setHasSeenNewTrafficFeature, setHasSeenNewWeatherFeature} from '@/state/map/actions'
import type {RootState} from '@/state/rootReducer'
import {useTheme} from '@/themes/useTheme'

import {MapAppearance} from './MapAppearance'
import {MapOptions} from './MapOptions'

const HEIGHT = 410

/** The settings of the live map. Every choice is applied at once. */
export const MapSettingsBottomSheetOverlay: NavigationComponent = () => {
  const theme = useTheme()
  const card = useRef<BottomCardSheetHandle>(null)
  return (
    <BottomCardSheetOverlay
      ref={card}
      name="Map Settings"
      height={HEIGHT}
      onDismiss={useNewsAsSeen()}
    >
      <View style={styles.content}>
        <MapAppearance />
        <MapOptions />
      </View>
      <BorderlessButton
        aria-label="Close"
        onPress={() => card.current?.dismiss()}
        style={styles.close}
      >
        <View style={[styles.disc, {backgroundColor: theme['background/modal']}]}>
          <Icon name="close" size={20} color={theme['text/body']} />
        </View>
      </BorderlessButton>
    </BottomCardSheetOverlay>
  )
}
MapSettingsBottomSheetOverlay.navigationOptions = BottomCardSheetOverlay.navigationOptions

function useNewsAsSeen() {
  const {dispatch, getState} = useStore<RootState>()
  return () => {
    const {hasSeenNewTrafficFeature, hasSeenNewWeatherFeature} = getState().map
    if (!hasSeenNewTrafficFeature) dispatch(setHasSeenNewTrafficFeature(true))
    if (!hasSeenNewWeatherFeature) dispatch(setHasSeenNewWeatherFeature(true))
  }
}

const styles = StyleSheet.create({
  content: {paddingTop: 40, paddingBottom: 60, gap: 20},
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {width: 35, height: 35, borderRadius: 18, alignItems: 'center', justifyContent: 'center'},
})

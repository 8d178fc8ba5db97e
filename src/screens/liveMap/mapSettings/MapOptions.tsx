import {upperFirst} from 'es-toolkit'
import {useDispatch} from 'react-redux'

import {getDeviceKindName} from '@/platform/device/deviceKindName'
import {isIOS} from '@/platform/device/operatingSystem'
import {
  setShouldShowSpeedLegend,
  setShouldShowTraffic,
  setShouldShowWeatherAlerts,
} from '@/state/megaMap/actions'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {useTheme} from '@/themes/useTheme'

import {MapTileButton} from './MapTileButton'
import {TileSection} from './TileSection'
import {usePhoneLocationOption} from './usePhoneLocationOption'

export function MapOptions() {
  const theme = useTheme()
  const dispatch = useDispatch()
  const {hasSeenNewTrafficFeature, hasSeenNewWeatherFeature} = useSelector(
    ({map}: RootState) => map,
  )
  const {
    shouldShowSpeedLegend,
    shouldShowTraffic,
    shouldShowWeatherAlerts = false,
  } = useSelector(({megaMap}: RootState) => megaMap)
  const phoneLocation = usePhoneLocationOption()
  const phone = getDeviceKindName()
  return (
    <TileSection title="Map Options">
      <MapTileButton
        isLive
        isNew={!hasSeenNewWeatherFeature}
        isOn={shouldShowWeatherAlerts}
        label={'NWS\nAlerts'}
        onPress={() => dispatch(setShouldShowWeatherAlerts(!shouldShowWeatherAlerts))}
        picture={theme['map-settings/weather']}
      />
      <MapTileButton
        isLive
        isOn={phoneLocation.isOn}
        label={`${isIOS() ? phone : upperFirst(phone)}\nLocation`}
        onPress={phoneLocation.toggle}
        picture={theme['map-settings/device-location']}
      />
      <MapTileButton
        isLive
        isNew={!hasSeenNewTrafficFeature}
        isOn={shouldShowTraffic}
        label={'Live\nTraffic'}
        onPress={() => dispatch(setShouldShowTraffic(!shouldShowTraffic))}
        picture={theme['map-settings/traffic']}
      />
      <MapTileButton
        isOn={shouldShowSpeedLegend}
        label={'Speed\nLegend'}
        onPress={() => dispatch(setShouldShowSpeedLegend(!shouldShowSpeedLegend))}
        picture={theme['map-settings/speed-legend']}
      />
    </TileSection>
  )
}

import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Page} from '@/components/Layout/Page'
import {Link} from '@/components/Link/Link'
import {LoadingView} from '@/components/Loading/LoadingView'
import {useIsScreenInUse} from '@/components/ServerData/useFetch'
import {Text} from '@/components/Text/Text'
import {closeButton} from '@/components/TopBarButton/closeButton'
import {Icon} from '@/icons/Icon'
import {useClose} from '@/navigation/commands/useClose'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useLatestRun} from '@/state/requests/useLatestRun'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {fetchVehicle} from '@/state/vehicles/actions'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {selectServicePage} from '@/state/webPageBrowsing/servicePage'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

/** Opens the web page on which the device gets its subscription. Closes when the user has come back and the
 * vehicle has the device. */
export const ActivateDeviceScreen: NavigationComponent = () => {
  const theme = useTheme()
  const {imei, vehicleId} = useGlobalNavigationProps('ActivateDeviceScreen')
  const close = useClose('modal')
  const isLooking = useLookAtVehicle(vehicleId)
  const isActivated = useSelector((state: RootState) =>
    Boolean(getVehicleByVehicleId(state, {vehicleId})?.imei?.endsWith(imei)),
  )
  useEffect(() => {
    if (isActivated) close()
  }, [close, isActivated])
  const url = useSelector((state: RootState) => selectActivationPage(state, {imei, vehicleId}))

  if (isLooking) return <LoadingView />
  return (
    <Page contentContainerStyle={styles.column}>
      <Icon name="obd" size={90} lineWidth={4} color={theme['text/body']} />
      <Text role="heading" style={styles.title}>
        Ready to activate!
      </Text>
      <Text style={styles.text}>Let's set up your subscription information first.</Text>
      <Link as={Button} url={url} style={styles.button}>
        Begin Activation
      </Link>
    </Page>
  )
}
ActivateDeviceScreen.navigationOptions = {
  name: 'Device Activation',
  topBar: {leftButtons: [closeButton('closeActivateDeviceScreen')]},
}

/** Fetches the vehicle whenever the user comes to the screen. Other presses are blocked meanwhile, because the
 * device may already be assigned. */
function useLookAtVehicle(vehicleId: string) {
  const isInUse = useIsScreenInUse()
  const {run} = useLatestRun()
  const [isLooking, setIsLooking] = useState(true)
  useEffect(() => {
    if (!isInUse) return
    run(async request => {
      setIsLooking(true)
      await request(fetchVehicle({vehicleId}))
      setIsLooking(false)
    })
  }, [isInUse, run, vehicleId])
  return isLooking
}

/** The web page assigns the device itself, so its address holds everything that the request did. */
function selectActivationPage(
  state: RootState,
  {imei, vehicleId}: {imei: string; vehicleId: string},
) {
  const {imeiEntryMethod, partialImeiMatch} = state.imeiEntry
  const device = new URLSearchParams({
    imei,
    'vehicle-id': vehicleId,
    'imei-entry-method': imeiEntryMethod,
    'imei-entry-source': 'mobileApp',
    'partial-imei-match': String(partialImeiMatch),
  })
  return selectServicePage(state, '/activate', String(device))
}

const styles = StyleSheet.create({
  column: {flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 30},
  title: {marginTop: 20, fontFamily: fonts.helveticaNowBold, fontSize: 30, textAlign: 'center'},
  text: {maxWidth: '75%', marginVertical: 30, lineHeight: 20, textAlign: 'center'},
  button: {alignSelf: 'stretch'},
})

import {ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Button} from '@/components/Button/Button'
import {TextButton} from '@/components/Button/TextButton'
import {DimmerView} from '@/components/Overlay/DimmerView'
import {WrapperView} from '@/components/Overlay/WrapperView'
import {Text} from '@/components/Text/Text'
import {DEFAULT_BACK_BUTTON_ID} from '@/navigation/host/goBack'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {withTrackScreenViewOnMount} from '@/navigation/wrappers/withTrackScreenViewOnMount'
import {showAlert} from '@/platform/dialogs/dialogs'
import {useCouldBeSeen} from '@/platform/presses/useCouldBeSeen'
import {getAuthorizedUserId} from '@/state/authorization/selectors'
import {
  clearMakerOAuthRequest,
  createMakerDevices,
  type MakerOAuthRequest,
  updateMakerOAuthClient,
} from '@/state/makerOAuthRequest/actions'
import {useRequest} from '@/state/requests/useRequest'
import type {RootState} from '@/state/rootReducer'
import {useSelector} from '@/state/useSelector'
import {getVehicleByVehicleId} from '@/state/vehicles/selectors'
import {useTheme} from '@/themes/useTheme'

import {IntegrationRow} from './IntegrationRow'

/** Asks whether integrations may access the data of a device. Closes when the request is gone. */
const GrantCard: NavigationComponent = () => {
  const request = useSelector(({makerOAuthRequest}: RootState) => makerOAuthRequest.data)
  return request && <Grant request={request} />
}
GrantCard.displayName = 'MakerOAuthRequestOverlay'
GrantCard.navigationOptions = {
  name: 'Integrations',
  layout: {componentBackgroundColor: 'transparent'},
}

export const MakerOAuthRequestOverlay = withTrackScreenViewOnMount(GrantCard)

function Grant({request: {imei, oauthClients, vehicleId}}: {request: MakerOAuthRequest}) {
  const theme = useTheme()
  const couldBeSeen = useCouldBeSeen()
  const dispatch = useDispatch()
  const userId = useSelector(getAuthorizedUserId)
  const vehicle = useSelector((state: RootState) => getVehicleByVehicleId(state, {vehicleId}))
  const close = () => dispatch(clearMakerOAuthRequest())
  useTopBarButtonPress(DEFAULT_BACK_BUTTON_ID, close)
  const {send, isSending} = useRequest({
    onSuccess: close,
    onError: () => showAlert('Whoops!', 'Something unexpected occurred. Please try again.'),
  })
  const chosen = oauthClients.filter(({authorized}) => authorized)
  const grant = () => {
    const missing = chosen.filter(({isGranted}) => !isGranted)
    if (missing.length === 0) close()
    else if (userId) send(createMakerDevices({oauthClients: missing, imei, userId}))
  }
  return (
    <>
      <DimmerView />
      <WrapperView style={styles.window}>
        <View
          style={[
            styles.card,
            // The overlay opens uninvited, so the first press may be meant for what lay there before.
            {pointerEvents: couldBeSeen ? 'auto' : 'none'},
            {backgroundColor: theme['background/modal'], borderColor: theme['border/primary']},
          ]}
        >
          <Text style={styles.text}>
            Select the integration(s) you would like to grant data access for {vehicle?.displayName}
            .
          </Text>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.list}>
            {oauthClients.map(client => (
              <IntegrationRow
                key={client._id}
                oauthClient={client}
                // Integrations selected now would look as if access was granted.
                disabled={isSending || client.isGranted === true}
                onPress={() =>
                  dispatch(updateMakerOAuthClient({...client, authorized: !client.authorized}))
                }
              />
            ))}
          </ScrollView>
          <Button
            disabled={chosen.length === 0}
            loading={isSending}
            onPress={grant}
            style={styles.grant}
          >
            Grant Access
          </Button>
          <TextButton onPress={close} style={styles.dismiss}>
            Dismiss
          </TextButton>
        </View>
      </WrapperView>
    </>
  )
}

const styles = StyleSheet.create({
  window: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 60},
  card: {
    flexShrink: 1,
    width: '90%',
    maxWidth: 500,
    borderWidth: 1,
    borderRadius: 20,
  },
  text: {marginTop: 40, marginHorizontal: 30, lineHeight: 20, textAlign: 'center'},
  scroll: {flexGrow: 0, flexShrink: 1},
  list: {gap: 5, paddingVertical: 10, paddingHorizontal: 20},
  grant: {marginTop: 15, marginHorizontal: 20},
  dismiss: {alignSelf: 'center', margin: 20},
})

import {useEffect, useLayoutEffect} from 'react'
import {StyleSheet} from 'react-native'

import {getTopBarBackgroundColor} from '@/components/CareEventStatus/getTopBarBackgroundColor'
import {Page} from '@/components/Layout/Page'
import {ServerData} from '@/components/ServerData/ServerData'
import {useFetch} from '@/components/ServerData/useFetch'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useClose} from '@/navigation/commands/useClose'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {useTopBarButtonPress} from '@/navigation/host/hostedInstance'
import {screenHost} from '@/navigation/host/screenHost'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {showAlert} from '@/platform/dialogs/dialogs'
import {fetchCareEventById} from '@/state/careEvents/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {hasRecordGone, isWorthRetrying} from '@/state/requests/errorPayload'
import type {Fetch} from '@/state/requests/useFetchWhile'
import type {RootState} from '@/state/rootReducer'
import {useEveryChange} from '@/state/useEveryChange'
import {useSelector} from '@/state/useSelector'
import {useVehicleRole} from '@/state/vehicleRoles/useVehicleRole'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {CareEventActions} from './CareEventActions'
import {CareEventFigures} from './CareEventFigures'
import {CareEventHeader} from './CareEventHeader'

const EDIT = 'CareEventEditButton'
const SERVICE_GONE = 'This service no longer exists.'

/** Shows a care event and what can be done about it. */
export const CareEventScreen: NavigationComponent = () => {
  const {vehicleId, careEventId} = useGlobalNavigationProps('CareEventScreen')
  const ids = {vehicleId, careEventId}
  const isAdmin = useVehicleRole(vehicleId) === 'admin'
  const fetch = useFetch(fetchCareEventById, [ids])
  const event = useSelector(({careEvents}: RootState) => careEvents.data?.[careEventId])
  useLeaveWhenRefused(fetch)
  useLeaveWhenDeleted(careEventId)
  useTopBar(event?.status, isAdmin && event !== undefined)
  useTopBarButtonPress(EDIT, () =>
    ThrottleNavigation.showModal({
      stack: {id: 'CareEventEditStack', children: [screen('CareEventEditScreen', ids)]},
    }),
  )

  return (
    <ServerData name="the service" fetch={fetch} data={event} gone={SERVICE_GONE}>
      {known => (
        <Page contentContainerStyle={styles.column}>
          <CareEventHeader event={known} />
          <CareEventFigures event={known} />
          {isAdmin && known.status !== 'completed' && <CareEventActions event={known} />}
        </Page>
      )}
    </ServerData>
  )
}
CareEventScreen.navigationOptions = {topBar: {title: {text: 'Service Details'}}}

function useTopBar(status: string | undefined, canEdit: boolean) {
  const componentId = useHostComponentId()
  const color = getTopBarBackgroundColor(status, useTheme())
  useLayoutEffect(() => {
    screenHost.mergeOptions(componentId, {
      topBar: {
        rightButtons: canEdit ? [{id: EDIT, text: 'Edit', fontFamily: fonts.helveticaNowBold}] : [],
      },
    })
  }, [canEdit, componentId])
  useLayoutEffect(() => {
    // Until the event is loaded, the bar keeps the colour given by the screen that opened it.
    if (status) screenHost.mergeOptions(componentId, {topBar: {background: {color}}})
  }, [color, componentId, status])
}

/** The event may have been deleted elsewhere, or the vehicle may no longer be shared. */
function useLeaveWhenRefused(fetch: Fetch) {
  const close = useClose()
  const isRefused = fetch.status === 'failed' && !isWorthRetrying(fetch.error)
  const hasGone = hasRecordGone(fetch.error)
  const isFocused = useIsScreenFocused()
  useEffect(() => {
    if (!isRefused || !isFocused) return
    const text = hasGone ? SERVICE_GONE : 'Something went wrong.'
    showAlert('Oops', text, [{text: 'OK', onPress: close}])
  }, [close, hasGone, isFocused, isRefused])
}

/** The event is deleted from a form above, which may be closed by then. */
function useLeaveWhenDeleted(careEventId: string) {
  const close = useClose()
  useEveryChange(
    // After a sign-out there is no screen to return to.
    ({careEvents}) => careEvents.data && careEventId in careEvents.data,
    (isThere, wasThere) => {
      if (wasThere && isThere === false) close()
    },
  )
}

const styles = StyleSheet.create({
  column: {flexGrow: 1},
})

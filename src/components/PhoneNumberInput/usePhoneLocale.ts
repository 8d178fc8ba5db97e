import {deviceInformation} from '@/platform/device/deviceInformation'
import {selectIsSignedIn} from '@/state/authorization/selectors'
import type {RootState} from '@/state/rootReducer'
import {selectUserAccount} from '@/state/user/selectors'
import {useSelector} from '@/state/useSelector'

/** Tells where the user writes phone numbers: the locale of his account, or else the region of his device. */
export const usePhoneLocale = () =>
  useSelector((state: RootState) =>
    selectIsSignedIn(state) ? selectUserAccount(state)?.locale : deviceInformation.region,
  )

import {useLinkCallback} from '@/components/Link/useLinkCallback'
import {showAlert} from '@/platform/dialogs/dialogs'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import {selectAccountPage} from '@/state/webPageBrowsing/servicePage'

import {formatSiteName} from './formatSiteName'
import {MenuIcon} from './MenuIcon'
import {MenuRow} from './MenuRow'
import {MenuSection} from './MenuSection'

/** The subscription and further devices, which are managed on web pages. */
export function DeviceSection() {
  const {MY_QUORVEL_URL, QUORVEL_WEB_URL} = useSelector(selectAddresses)
  const openAccountPage = useLinkCallback({url: useSelector(selectAccountPage)})
  const openShop = useLinkCallback({url: `${QUORVEL_WEB_URL}/pricing?st=q`})
  if (!MY_QUORVEL_URL && !QUORVEL_WEB_URL) return null
  return (
    <MenuSection title="Device">
      {MY_QUORVEL_URL && (
        <MenuRow
          icon={<MenuIcon name="paymentCard" />}
          title="Subscription"
          subtitle="Update Payment, Cancel Subscription"
          leadsOutside
          onPress={openAccountPage}
        />
      )}
      {QUORVEL_WEB_URL && (
        <MenuRow
          icon={<MenuIcon name="obd" />}
          title="Additional Devices"
          subtitle="Purchase more Quorvel devices"
          leadsOutside
          onPress={() =>
            showAlert(
              'Additional Devices',
              `Additional devices can be purchased on ${formatSiteName(QUORVEL_WEB_URL)}. Once you begin checkout, you can log in to your account to link the purchase and adjust the billing.`,
              [
                {text: 'Cancel', style: 'cancel'},
                {text: 'Proceed', onPress: openShop},
              ],
            )
          }
        />
      )}
    </MenuSection>
  )
}

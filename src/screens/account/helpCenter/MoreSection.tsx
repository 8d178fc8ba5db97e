import {View} from 'react-native'
import {useDispatch} from 'react-redux'

import {NewBadge} from '@/components/Badge/NewBadge'
import {useLegalPage} from '@/components/LegalLinks/useLegalPage'
import {useLinkCallback} from '@/components/Link/useLinkCallback'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {deviceInformation} from '@/platform/device/deviceInformation'
import type {RootState} from '@/state/rootReducer'
import {selectAddresses} from '@/state/runtimeConfig/selectors'
import {useSelector} from '@/state/useSelector'
import {openURL} from '@/state/webPageBrowsing/actions'

import {MenuIcon} from './MenuIcon'
import {MenuRow} from './MenuRow'
import {MenuSection} from './MenuSection'
import {openFromMenu} from './openFromMenu'
import {storePage} from './storePage'

/** Information about the application itself. */
export function MoreSection() {
  const dispatch = useDispatch()
  const {QUORVEL_WEB_URL} = useSelector(selectAddresses)
  const store = storePage()
  const openPrivacyPolicy = useLinkCallback({url: useLegalPage('privacy-policy'), inApp: true})
  const openTermsOfService = useLinkCallback({url: useLegalPage('terms-of-service'), inApp: true})
  return (
    <MenuSection title="More">
      <MenuRow
        icon={
          <View aria-hidden>
            <NewBadge textStyle={{fontSize: 9, paddingVertical: 7, paddingHorizontal: 3}} />
          </View>
        }
        title="What's New"
        onPress={() => openFromMenu('WhatsNewScreen')}
      />
      {store && (
        <MenuRow
          icon={<MenuIcon name="star" />}
          title="Rate the App"
          leadsOutside
          onPress={() => dispatch(openURL(store))}
        />
      )}
      {QUORVEL_WEB_URL && (
        <>
          <MenuRow
            icon={<MenuIcon name="shield" />}
            title="Privacy Policy"
            onPress={openPrivacyPolicy}
          />
          <MenuRow
            icon={<MenuIcon name="document" />}
            title="Terms of Service"
            onPress={openTermsOfService}
          />
        </>
      )}
      <MenuRow
        icon={<MenuIcon name="information" />}
        title="Version"
        value={useSelector(selectVersion)}
        onPress={() =>
          ThrottleNavigation.showModal({stack: {children: [screen('AdvancedSupportScreen')]}})
        }
      />
    </MenuSection>
  )
}

/** The version of the running over-the-air update, without its build number, or else the installed version. */
const selectVersion = ({codePush}: RootState) =>
  codePush.updateMetadata?.description.split('+')[0] || deviceInformation.version

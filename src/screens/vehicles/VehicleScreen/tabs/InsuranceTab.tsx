/*
 * Shows one of two views, depending on whether the vehicle has insurance data. Without it, an
 * owner of edit rights gets an invitation and a button to add the data, and others are told to ask
 * the vehicle's owner. With it, the insurer's logo or name stands above rows for the policy and
 * the agent, and the header offers Edit if canEdit is true. Both forms open through the same
 * helper, which passes them the vehicle's id.
 */
import {isEmptyObject} from 'es-toolkit'
import {Image} from 'expo-image'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Link} from '@/components/Link/Link'
import {formatPhoneNumber} from '@/components/PhoneNumberInput/phoneNumber'
import {usePhoneRegion} from '@/components/PhoneNumberInput/usePhoneRegion'
import {LINE_MARGIN} from '@/components/Pressable/lineMargin'
import {SingleLineText} from '@/components/Text/SingleLineText'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import {formatDate} from '@/platform/dates/dates'
import type {VehicleInsurance} from '@/state/vehicles/vehicle'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {CardHeader} from './CardHeader'
import {CardRow} from './CardRow'
import type {TabProps} from './tabProps'

/** The insurance company and its contacts. */
export function InsuranceTab({canEdit, vehicle: {id: vehicleId, insurance}}: TabProps) {
  const theme = useTheme()
  const phoneRegion = usePhoneRegion()
  // The adding and editing forms share one stack id and differ only in the screen's name, so the
  // union type lists the two names allowed.
  const open = (name: 'AddInsuranceScreen' | 'EditInsuranceScreen') =>
    ThrottleNavigation.showModal({
      stack: {id: 'InsuranceStack', children: [screen(name, {vehicleId})]},
    })
  // Empty means an object without keys. One key is enough to get the view below, where each row
  // then checks its own value and is left out if that is missing.
  if (isEmptyObject(insurance)) {
    return (
      <>
        <CardHeader title="Insurance" />
        <Text style={styles.explanation}>
          {canEdit
            ? 'Go paperless. Keep all of your insurance information at your fingertips.'
            : 'Ask your vehicle owner to set up your insurance information.'}
        </Text>
        {canEdit && <Button onPress={() => open('AddInsuranceScreen')}>Add Insurance</Button>}
      </>
    )
  }
  const {agentName, agentPhone, expiration, policyNumber, start} = insurance
  // A missing date becomes an empty array, which flatMap drops, so formatDate never gets one. With
  // both dates the row reads "start - expiration"; with the start alone it has no dash.
  const dates = [start, expiration].flatMap(date => (date ? formatDate(date, 'date') : []))
  return (
    <>
      <CardHeader
        title="Insurance"
        action={canEdit && {label: 'Edit', onPress: () => open('EditInsuranceScreen')}}
      />
      <Insurer {...insurance} />
      {start && <CardRow label="Policy Dates" value={dates.join(' - ')} />}
      {policyNumber && <CardRow label="Policy Number" value={policyNumber} />}
      {agentName && <CardRow label="Agent Name" value={agentName} />}
      {agentPhone && (
        <CardRow label="Agent Contact">
          <Link url={`tel://${agentPhone}`} hitSlop={LINE_MARGIN}>
            <SingleLineText style={{fontFamily: fonts.helveticaNowBold, color: theme['text/link']}}>
              {formatPhoneNumber(agentPhone, phoneRegion)}
            </SingleLineText>
          </Link>
        </CardRow>
      )}
    </>
  )
}

/** The logo comes from another server. Drawn as an image, it cannot run scripts. */
function Insurer({company, logoUrl}: VehicleInsurance) {
  // The tint paints the whole logo in one theme color, whatever its own colors are.
  const theme = useTheme()
  // Keeps the URL that failed and not a mere flag. If logo A fails, the company's name takes its
  // place, but when logoUrl changes to B the two differ and B gets its own try.
  const [brokenLogoUrl, setBrokenLogoUrl] = useState<string>()
  return (
    <View style={styles.insurer}>
      {logoUrl && logoUrl !== brokenLogoUrl ? (
        <Image
          source={logoUrl}
          accessibilityLabel={company}
          contentFit="contain"
          tintColor={theme['generic/blue']}
          onError={() => setBrokenLogoUrl(logoUrl)}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        company && <SingleLineText style={styles.company}>{company}</SingleLineText>
      )}
    </View>
  )
}

/**
 * The insurer's box needs its fixed height: the logo is positioned absolutely to fill it and adds
 * no height of its own.
 */
const styles = StyleSheet.create({
  explanation: {marginTop: 5, marginBottom: 20, lineHeight: 20},
  insurer: {alignItems: 'center', justifyContent: 'center', height: 50, marginVertical: 10},
  company: {fontFamily: fonts.helveticaNowBold, fontSize: 22},
})

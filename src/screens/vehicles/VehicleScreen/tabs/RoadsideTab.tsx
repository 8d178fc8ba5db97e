/*
 * Shows the roadside membership number as selectable text, with a button that calls for help and a
 * link to an article. The number stays blank if the vehicle has no roadside data. The call button
 * depends on the build's configuration and not on the vehicle, and canEdit plays no part, as there
 * is nothing to edit here.
 */
import {StyleSheet} from 'react-native'

import {Button} from '@/components/Button/Button'
import {LearnMoreLink} from '@/components/Link/LearnMoreLink'
import {Link} from '@/components/Link/Link'
import {Text} from '@/components/Text/Text'
import {buildConfig} from '@/platform/buildConfig/buildConfig'

import {CardHeader} from './CardHeader'
import type {TabProps} from './tabProps'

/** Contacts and membership for help after a breakdown. */
export const RoadsideTab = ({vehicle: {roadSide}}: TabProps) => (
  <>
    <CardHeader title="Roadside Assistance" />
    <Text>Member Number</Text>
    <Text selectable style={styles.number}>
      {roadSide?.memberNumber}
    </Text>
    {buildConfig.ROADSIDE_ASSISTANCE_TEL && (
      <Link as={Button} url={`tel://${buildConfig.ROADSIDE_ASSISTANCE_TEL}`}>
        Get Help
      </Link>
    )}
    <LearnMoreLink url="/en/articles/1037328-roadside-assistance" style={styles.link}>
      Learn More
    </LearnMoreLink>
  </>
)

const styles = StyleSheet.create({
  number: {marginTop: 5, marginBottom: 20, fontSize: 18},
  link: {marginTop: 10},
})

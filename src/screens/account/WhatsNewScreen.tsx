import {StyleSheet, View} from 'react-native'

import {NewBadge} from '@/components/Badge/NewBadge'
import {Button} from '@/components/Button/Button'
import {column} from '@/components/Layout/column'
import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface Announcement {
  month: string
  title: string
  paragraphs: readonly string[]
  isNew?: boolean
  learnMore?: () => void
}

const announcements: readonly Announcement[] = [
  {
    month: 'August 2024',
    title: 'National Weather Service Alerts',
    paragraphs: [
      'Enhancing the safety of drivers and vehicles, National Weather Service [NWS] Alerts can now be displayed in Quorvel.',
      'When a severe weather advisory is issued near your vehicle, Quorvel will automatically send an alert with all the essential details. Also, users can choose to display real-time traffic on the map.',
    ],
    isNew: true,
    learnMore: () => ThrottleNavigation.showOverlay(screen('WhatsNewOverlay')),
  },
  {
    month: 'June 2024',
    title: 'Things are speeding up!',
    paragraphs: [
      'Big news – Quorvel has been upgraded!',
      'Location updates are now almost instant. No more 15-second delays!',
      'We are excited and hope you are too!',
    ],
  },
  {
    month: 'November 2023',
    title: 'Map Appearance Changes',
    paragraphs: [
      'Google has begun rolling out map theme updates, and you may start noticing small changes to the map appearance in Quorvel.',
      'Also, Quorvel now has a Dark Mode!',
    ],
  },
]

/** The new features of each version, the newest first. */
export const WhatsNewScreen: NavigationComponent = () => (
  <Page contentContainerStyle={styles.page}>
    {announcements.map(({month, ...announcement}) => (
      <View key={month} style={styles.month}>
        <Text role="heading" style={styles.heading}>
          {month}
        </Text>
        <AnnouncementCard {...announcement} />
      </View>
    ))}
  </Page>
)
WhatsNewScreen.navigationOptions = {topBar: {title: {text: "What's New"}}}

function AnnouncementCard({isNew, learnMore, paragraphs, title}: Omit<Announcement, 'month'>) {
  const theme = useTheme()
  return (
    <View style={[styles.card, {backgroundColor: theme['surface/card']}]}>
      {isNew && <NewBadge style={{alignSelf: 'flex-start'}} />}
      <Text style={styles.title}>{title}</Text>
      {paragraphs.map(paragraph => (
        <Text key={paragraph} style={{lineHeight: 20}}>
          {paragraph}
        </Text>
      ))}
      {learnMore && (
        <Button onPress={learnMore} style={{marginTop: 5}}>
          Learn More
        </Button>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {...column, padding: 20, gap: 30},
  month: {gap: 10},
  heading: {fontSize: 20},
  card: {padding: 20, borderRadius: 10, gap: 15},
  title: {fontFamily: fonts.helveticaNowBold},
})

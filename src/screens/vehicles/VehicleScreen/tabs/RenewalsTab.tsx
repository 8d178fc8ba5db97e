/*
 * Sorts the vehicle's renewals by date and splits them by status into sections, each a heading
 * with its cards. Without renewals, it shows an explanation instead, worded by whether the user
 * may edit. The button for adding is in the header once there are renewals and below the
 * explanation before that, so it appears in one place at a time. Adding and editing both go
 * through the same modal stack.
 */
import {sortBy} from 'es-toolkit'
import {StyleSheet, View} from 'react-native'

import {Button} from '@/components/Button/Button'
import {Text} from '@/components/Text/Text'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import {fonts} from '@/themes/fontFamilies'

import {CardHeader} from './CardHeader'
import {RenewalCard} from './RenewalCard'
import type {TabProps} from './tabProps'

/**
 * The order here is the order on the screen. The status picks the renewals of a section, so a
 * renewal is drawn only if its status is listed. The const assertion keeps the colors as literals,
 * which RenewalCard's color type requires.
 */
const sections = [
  {heading: 'Overdue', status: 'overdue', color: 'generic/red'},
  {heading: 'Upcoming', status: 'upcoming', color: 'generic/amber'},
  {heading: 'Future', status: 'pending', color: 'generic/green'},
] as const

/** The renewals of the vehicle, the most urgent first. */
export function RenewalsTab({canEdit, vehicle}: TabProps) {
  const vehicleId = vehicle.id
  // Sorted once, before the split. Filtering keeps the order, so the cards within each section
  // also run by ascending eventAt.
  const renewals = sortBy(Object.values(vehicle.renewals), ['eventAt'])
  const isEmpty = renewals.length === 0
  const add = () => open(screen('AddRenewalScreen', {vehicleId}))
  return (
    <>
      <CardHeader
        title="Renewals"
        action={canEdit && !isEmpty && {label: 'Add Renewal', icon: 'plus', onPress: add}}
      />
      {isEmpty && (
        <Text style={styles.explanation}>
          {canEdit
            ? 'Eliminate unexpected surprises with our easy-to-set renewal reminders for registration, inspection, and more.'
            : 'Ask your vehicle owner to set up renewal reminders for registration, inspection, and more.'}
        </Text>
      )}
      {isEmpty && canEdit && <Button onPress={add}>Add Renewals</Button>}
      {sections.map(({color, heading, status}) => {
        const due = renewals.filter(renewal => renewal.status === status)
        // Drops the heading along with the empty list. With one overdue and two pending renewals,
        // only "Overdue" and "Future" appear.
        if (due.length === 0) return null
        return (
          <View key={status} style={styles.section}>
            <Text role="heading" style={styles.heading}>
              {heading}
            </Text>
            {due.map(renewal => (
              <RenewalCard
                key={renewal.id}
                renewal={renewal}
                color={color}
                onPress={() =>
                  open(screen('EditRenewalScreen', {vehicleId, renewalId: renewal.id}))
                }
              />
            ))}
          </View>
        )
      })}
    </>
  )
}

/**
 * Takes a finished screen, so that the two forms can have different props: the editing form also
 * needs the renewal's id.
 */
const open = (form: OpenedComponent) =>
  ThrottleNavigation.showModal({stack: {id: 'RenewalStack', children: [form]}})

const styles = StyleSheet.create({
  explanation: {marginTop: 5, marginBottom: 20, lineHeight: 20},
  section: {marginTop: 10, gap: 12},
  heading: {fontFamily: fonts.helveticaNowBold, fontSize: 16},
})

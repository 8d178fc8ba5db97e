import {useState} from 'react'
import {StyleSheet, View} from 'react-native'

import {CollapsibleView} from '@/components/Layout/CollapsibleView'
import {RightAlignedIntegerInput} from '@/components/NumberInput/IntegerInput'
import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {showAlert} from '@/platform/dialogs/dialogs'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

interface OdometerCellProps {
  value: number | ''
  unit: string
  onChangeText: (value: number | '') => void
  onBlur: () => void
  /** While the vehicle drives, the reading cannot be changed: the trip's distance is added to it afterwards. */
  isRunning: boolean
  needsUpdate: boolean
}

/** The odometer reading. While the user types, a text explains why it is needed. */
export function OdometerCell({
  isRunning,
  needsUpdate,
  onBlur,
  unit,
  value,
  ...input
}: OdometerCellProps) {
  const theme = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  return (
    <>
      <TableViewCell
        backgroundColor={needsUpdate && theme['generic/amber']}
        onPress={isRunning ? refuse : undefined}
      >
        {needsUpdate && (
          <View style={styles.mark}>
            <Icon name="warning" size={16} color={theme['generic/white']} />
          </View>
        )}
        <LabelText>Odometer ({unit})</LabelText>
        {isRunning ? (
          <Text selectable style={styles.reading}>
            {value === '' ? 'Not Provided' : value}
          </Text>
        ) : (
          <RightAlignedIntegerInput
            {...input}
            value={value}
            placeholder="Not Provided"
            onFocus={() => setIsFocused(true)}
            onBlur={() => {
              setIsFocused(false)
              onBlur()
            }}
            style={styles.input}
          />
        )}
      </TableViewCell>
      <CollapsibleView isCollapsed={!isFocused || isRunning}>
        <View style={styles.help}>
          <Text style={styles.paragraph}>
            Some vehicles send the odometer reading to Quorvel through the OBD port.{' '}
            <Text style={styles.emphasis}>However, many do not.</Text> Other vehicles send a
            distance traveled measurement to Quorvel, and we can use this measurement to calculate
            the estimated odometer reading. Many vehicles do not provide odometer or distance
            readings at all.{' '}
            <Text style={styles.emphasis}>
              Fortunately, Quorvel's GPS can also calculate the distance traveled.
            </Text>
          </Text>
          <Text style={styles.paragraph}>
            Regardless of the method, Quorvel uses to calculate the odometer reading, we recommend
            occasionally entering the vehicle's odometer reading to ensure the most accurate
            calculation possible.
          </Text>
        </View>
      </CollapsibleView>
    </>
  )
}

const refuse = () =>
  showAlert(
    '',
    'Please ensure a trip is not in progress before entering the odometer reading.\nMid-trip distance adjustments will cause calculation errors.',
  )

const styles = StyleSheet.create({
  mark: {marginRight: 8},
  reading: {flex: 1, textAlign: 'right'},
  input: {flex: 1},
  help: {gap: 10, padding: 15},
  paragraph: {fontSize: 12, lineHeight: 17},
  emphasis: {fontFamily: fonts.helveticaNowBold, fontSize: 12},
})

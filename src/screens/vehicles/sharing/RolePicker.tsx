import {StyleSheet, View} from 'react-native'

import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'
import {Text} from '@/components/Text/Text'
import type {VehicleRole} from '@/state/vehicles/vehicle'

import {roles} from './roles'

interface RolePickerProps {
  role: VehicleRole | undefined
  onChange: (role: VehicleRole) => void
}

/** Lets the owner choose what another user may do with the vehicle. */
export function RolePicker({onChange, role}: RolePickerProps) {
  const selectedIndex = roles.findIndex(choice => choice.role === role)
  return (
    <View style={styles.picker}>
      <OutlinedSegmentedControl
        values={roles}
        selectedIndex={selectedIndex}
        onChange={choice => onChange(choice.role)}
        style={styles.segments}
      />
      <Text style={styles.explanation}>{roles[selectedIndex]?.explanation}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  picker: {gap: 15, paddingHorizontal: 15},
  segments: {height: 44},
  explanation: {minHeight: 60, lineHeight: 20},
})

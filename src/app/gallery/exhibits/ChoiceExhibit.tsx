import {useState} from 'react'
import {View} from 'react-native'

import {AnimatedCheckedValueProvider} from '@/components/AnimatedCheckedValue/AnimatedCheckedValueProvider'
import {RadioButton} from '@/components/RadioButton/RadioButton'
import {OutlinedSegmentedControl} from '@/components/SegmentedControl/OutlinedSegmentedControl'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCell} from '@/components/TableView/TableViewCell'

export function ChoiceExhibit() {
  const [selectedIndex, setSelectedIndex] = useState(0)
  return (
    <AnimatedCheckedValueProvider initialValue={7}>
      <View style={{gap: 12}}>
        <View style={{flexDirection: 'row', gap: 30}}>
          <RadioButton value={7} label="Enable" />
          <RadioButton value={null} label="Disable" />
        </View>
        <TableView style={{marginHorizontal: -20}}>
          {[7, 30].map(days => (
            <TableViewCell key={days}>
              <RadioButton
                value={days}
                label={`Last ${days} days`}
                controlRadius={22}
                innerRadius={8}
              />
            </TableViewCell>
          ))}
        </TableView>
        <OutlinedSegmentedControl
          values={[{label: 'Bands'}, {label: 'Limit'}]}
          selectedIndex={selectedIndex}
          onChange={(_segment, index) => setSelectedIndex(index)}
        />
        <OutlinedSegmentedControl
          values={[{label: 'Viewer'}, {label: 'Full Access'}, {label: 'Owner', disabled: true}]}
          selectedIndex={1}
        />
      </View>
    </AnimatedCheckedValueProvider>
  )
}

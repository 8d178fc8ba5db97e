import {useState} from 'react'
import {View} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {SortableList} from '@/components/SortableList/SortableList'
import {SortHandle} from '@/components/SortableList/SortHandle'
import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'

export function SortExhibit() {
  const [ids, setIds] = useState(() => Array.from({length: 12}, (_, index) => `Car ${index + 1}`))
  const [isSorting, setIsSorting] = useState(true)
  const [opened, setOpened] = useState('none')
  return (
    <View style={{height: 260, marginHorizontal: -20}}>
      <TextButton onPress={() => setIsSorting(!isSorting)} style={{padding: 10}}>
        {isSorting ? 'Done' : `Sort, opened: ${opened}`}
      </TextButton>
      <SortableList
        ids={ids}
        isSorting={isSorting}
        onSort={setIds}
        renderRow={id => (
          <TableViewCell onPress={isSorting ? undefined : () => setOpened(id)}>
            <LabelText style={{flex: 1}}>{id}</LabelText>
            {isSorting && <SortHandle label={id} />}
          </TableViewCell>
        )}
      />
    </View>
  )
}

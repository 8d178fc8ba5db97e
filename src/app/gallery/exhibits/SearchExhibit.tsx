import {useState} from 'react'
import {View} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {TableView} from '@/components/TableView/TableView'
import {TableViewCellWithCheckMark} from '@/components/TableView/TableViewCellWithCheckMark'
import {useSearchRow} from '@/components/TableView/useSearchRow'

const companies = ['First Insurance', 'Lakeside Mutual', 'Northern Insurer']

export function SearchExhibit() {
  const [chosen, setChosen] = useState(companies[0])
  const {searchText, searchRow} = useSearchRow({placeholder: 'Search'})
  return (
    <View style={{marginHorizontal: -20}}>
      {searchRow}
      <TableView>
        {companies
          .filter(name => name.toLowerCase().includes(searchText.toLowerCase()))
          .map(name => (
            <TableViewCellWithCheckMark
              key={name}
              selected={name === chosen}
              onPress={() => setChosen(name)}
            >
              <LabelText>{name}</LabelText>
            </TableViewCellWithCheckMark>
          ))}
      </TableView>
    </View>
  )
}

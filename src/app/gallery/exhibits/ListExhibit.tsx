import {useState} from 'react'
import {View} from 'react-native'

import {RefreshableFlatList} from '@/components/RefreshableList/RefreshableFlatList'
import {LabelText} from '@/components/TableView/LabelText'
import {TableViewCell} from '@/components/TableView/TableViewCell'

const rows = Array.from({length: 20}, (_, index) => index)

export function ListExhibit() {
  const [fetched, setFetched] = useState(0)
  const [isFetching, setIsFetching] = useState(false)
  const fetchAgain = () => {
    setIsFetching(true)
    setTimeout(() => {
      setFetched(times => times + 1)
      setIsFetching(false)
    }, 800)
  }
  return (
    <View style={{height: 200, marginHorizontal: -20}}>
      <RefreshableFlatList
        data={rows}
        keyExtractor={String}
        refreshing={isFetching}
        onRefresh={fetchAgain}
        renderItem={({item}) => (
          <TableViewCell onPress={() => setFetched(0)}>
            <LabelText>
              Trip {item}, fetched {fetched} times
            </LabelText>
          </TableViewCell>
        )}
      />
    </View>
  )
}

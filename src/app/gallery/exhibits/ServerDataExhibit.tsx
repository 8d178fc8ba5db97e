import {View} from 'react-native'

import {ServerData} from '@/components/ServerData/ServerData'
import {Text} from '@/components/Text/Text'
import type {Fetch} from '@/state/requests/useFetchWhile'

const actions = {retry() {}, refresh() {}}
const loading: Fetch = {...actions, status: 'loading'}
const answered: Fetch = {...actions, status: 'answered'}
const failed: Fetch = {...actions, status: 'failed', error: {action: {type: 'care/FETCH'}}}

const faces: [fetch: Fetch, events: string[] | null][] = [
  [loading, null],
  [answered, ['Oil change', 'Tyre rotation']],
  [answered, []],
  [failed, null],
]

export const ServerDataExhibit = () =>
  faces.map(([fetch, events], index) => (
    <View key={index} style={{minHeight: 90, justifyContent: 'center'}}>
      <ServerData
        name="the care plan"
        fetch={fetch}
        data={events}
        empty={<Text>Nothing is planned for this vehicle.</Text>}
      >
        {events => events.map(event => <Text key={event}>{event}</Text>)}
      </ServerData>
    </View>
  ))

import type {ReactNode} from 'react'
import {Text, View} from 'react-native'

import {wordsOf} from './wordsOf'

const Label = ({children}: {children: ReactNode}) => <Text>{children}</Text>

test.each<[string, Parameters<typeof wordsOf>[0], string]>([
  ['a name', {'aria-label': 'Save', children: <Text>Save it</Text>}, ' Save'],
  [
    'a text within',
    {
      children: (
        <View>
          <Label>Enable {'All'}</Label>
        </View>
      ),
    },
    ' Enable  All',
  ],
  ['a text that follows the touch', {children: () => <Text>Show</Text>}, ' Show'],
  ['another target', {id: 'band-2', children: 'Remove'}, 'band-2 Remove'],
  ['a switch', {role: 'switch', children: <Text>On</Text>}, ''],
])('%s', (_what, props, words) => {
  expect(wordsOf(props)).toBe(words)
})

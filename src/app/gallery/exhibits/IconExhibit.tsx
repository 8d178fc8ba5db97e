import {View} from 'react-native'

import {Text} from '@/components/Text/Text'
import {drawings, type IconName} from '@/icons/drawings'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

export function IconExhibit() {
  const theme = useTheme()
  return (
    <View style={{flexDirection: 'row', flexWrap: 'wrap', rowGap: 16}}>
      {Object.keys(drawings).map(name => (
        <View key={name} style={{width: 76, alignItems: 'center', gap: 6}}>
          <View style={{height: 26, justifyContent: 'center'}}>
            <Icon name={name as IconName} color={theme['icon/alerts']} />
          </View>
          <Text style={{fontSize: 9, color: theme['text/inactive']}}>{name}</Text>
        </View>
      ))}
    </View>
  )
}

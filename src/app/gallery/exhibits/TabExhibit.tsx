import {useState} from 'react'
import {View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

import {TextButton} from '@/components/Button/TextButton'
import {SwipeableTabs} from '@/components/SwipeableTabs/SwipeableTabs'
import {SwipeableTabViews} from '@/components/SwipeableTabs/SwipeableTabViews'
import {Tab} from '@/components/SwipeableTabs/Tab'
import {TabBar} from '@/components/SwipeableTabs/TabBar'
import {TabTitle} from '@/components/SwipeableTabs/TabTitle'
import {Text} from '@/components/Text/Text'
import {Icon} from '@/icons/Icon'
import {useTheme} from '@/themes/useTheme'

const PAGES = ['Drive', 'Vehicle', 'Care']

export function TabExhibit() {
  const theme = useTheme()
  const [pressed, setPressed] = useState(0)
  return (
    <GestureHandlerRootView style={{height: 150, marginHorizontal: -20}}>
      <SwipeableTabs style={{backgroundColor: theme['surface/card']}}>
        <TabBar>
          {PAGES.map(page => (
            <Tab key={page}>
              <TabTitle>{page}</TabTitle>
            </Tab>
          ))}
          <Tab aria-label="Pinned" style={{flex: 0.75}}>
            <TabTitle alt="Pinned Notifications Tab">
              <Icon name="pin" size={20} color={theme['text/body']} />
            </TabTitle>
          </Tab>
        </TabBar>
        <SwipeableTabViews>
          {[...PAGES, 'Pinned'].map(page => (
            <View key={page} style={{padding: 20, gap: 12, alignItems: 'flex-start'}}>
              <Text>The page of {page}</Text>
              <TextButton onPress={() => setPressed(pressed + 1)}>Pressed {pressed}</TextButton>
            </View>
          ))}
        </SwipeableTabViews>
      </SwipeableTabs>
    </GestureHandlerRootView>
  )
}

import {MenuView} from '@react-native-menu/menu'
import {View} from 'react-native'

import type {MenuButtonProps} from './MenuButton.types'

/** A button that opens the phone's own menu. On iPhones nothing within it can be pressed: the system lays a button of
 * its own over it. */
export function MenuButton({items, accessibilityLabel, style, children}: MenuButtonProps) {
  return (
    <MenuView
      style={style}
      actions={items.map(({title, systemIcon, isDestructive = false}) => ({
        id: title,
        title,
        image: systemIcon,
        attributes: {destructive: isDestructive},
      }))}
      onPressAction={({nativeEvent}) =>
        items.find(({title}) => title === nativeEvent.event)?.onPress()
      }
    >
      <View accessible accessibilityRole="button" accessibilityLabel={accessibilityLabel}>
        {children}
      </View>
    </MenuView>
  )
}

import {MenuView} from '@react-native-menu/menu'
import {View} from 'react-native'

import type {LongPressMenuProps} from './LongPressMenu.types'

/** The phone's own context menu for what it surrounds. */
export function LongPressMenu({
  items,
  opensOnPress = false,
  accessibilityLabel,
  style,
  children,
}: LongPressMenuProps) {
  return (
    <MenuView
      style={style}
      shouldOpenOnLongPress={!opensOnPress}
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
      {opensOnPress ? (
        <View accessible accessibilityRole="button" accessibilityLabel={accessibilityLabel}>
          {children}
        </View>
      ) : (
        children
      )}
    </MenuView>
  )
}

import {type RefObject, useRef} from 'react'
import {StyleSheet, View, type ViewInstance} from 'react-native'

import {TextButton} from '@/components/Button/TextButton'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

export interface ToolBarAction {
  label: string
  onPress: (anchor: RefObject<ViewInstance | null>) => void
  isEnabled: boolean
}

/** The actions for the notifications of a tab, at the bottom of the screen. */
export function NotificationsToolBar({actions}: {actions: readonly ToolBarAction[]}) {
  const theme = useTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <View
      role="toolbar"
      style={[
        styles.bar,
        {
          paddingBottom: bottom,
          backgroundColor: theme['surface/cell'],
          borderColor: theme['border/primary'],
        },
      ]}
    >
      {actions.map(action => (
        <ToolBarButton key={action.label} {...action} />
      ))}
    </View>
  )
}

function ToolBarButton({label, onPress, isEnabled}: ToolBarAction) {
  const theme = useTheme()
  const button = useRef<ViewInstance>(null)
  return (
    <TextButton
      ref={button}
      disabled={!isEnabled}
      onPress={() => onPress(button)}
      style={{...styles.button, color: theme[isEnabled ? 'text/link' : 'text/inactive']}}
    >
      {label}
    </TextButton>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  button: {height: 50, justifyContent: 'center', paddingHorizontal: 15},
})

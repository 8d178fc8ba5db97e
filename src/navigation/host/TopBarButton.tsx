import {StyleSheet} from 'react-native'

import {Icon} from '@/icons/Icon'
import {Pressable} from '@/platform/presses/Pressable'
import {PlatformText} from '@/platform/text/PlatformText'

import {CreatedComponent} from './CreatedComponent'
import type {TopBarButton as Button, ComponentLayout} from './host.types'
import {emit} from './hostEvents'
import {maxBarTextScale} from './maxBarTextScale'
import type {Instance} from './model'
import {screenHost} from './screenHost'
import {useColor} from './useColor'

/** A registered component in the top bar of a screen. It is focused together with that screen. */
export function TopBarComponent({
  screen,
  component,
}: {
  screen: Instance
  component: ComponentLayout
}) {
  const {name, id = `${name}-${screen.key}`, passProps} = component
  return <CreatedComponent instanceKey={screen.key} id={id} name={name} passProps={passProps} />
}

interface Props {
  screen: Instance
  button: Button
  /** The colour of buttons that have none of their own. */
  color: Button['color']
}

export function TopBarButton({screen, button, color}: Props) {
  const colorOf = useColor()
  if ('component' in button) return <TopBarComponent screen={screen} component={button.component} />

  const {closesModal, id, enabled = true} = button
  const press = () => {
    emit('buttonPressed', {componentId: screen.id, buttonId: id})
    if (closesModal) void screenHost.close(screen.key, 'modal')
  }
  const ownColor = colorOf(button.color ?? color) ?? '#ffffff'
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={'icon' in button ? button.accessibilityLabel : button.text}
      accessibilityState={{disabled: !enabled}}
      disabled={!enabled}
      hitSlop={4}
      onPress={press}
      style={({pressed}) => [styles.button, (pressed || !enabled) && styles.faint]}
    >
      {'icon' in button ? (
        <Icon name={button.icon} color={ownColor} />
      ) : (
        <PlatformText
          numberOfLines={1}
          maxFontSizeMultiplier={maxBarTextScale()}
          style={{color: ownColor, fontFamily: button.fontFamily, fontSize: button.fontSize ?? 16}}
        >
          {button.text}
        </PlatformText>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    minWidth: 40,
    height: 44,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faint: {opacity: 0.5},
})

import {useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'

import {Icon} from '@/icons/Icon'
import {isIOS} from '@/platform/device/operatingSystem'
import {Pressable} from '@/platform/presses/Pressable'

import {barHeight} from './barHeights'
import {goBack} from './goBack'
import type {BackButtonOptions, TopBarOptions} from './host.types'
import type {Instance} from './model'
import {SearchField} from './SearchField'
import {TopBarButton, TopBarComponent} from './TopBarButton'
import {TopBarTitle} from './TopBarTitle'
import {useColor} from './useColor'

interface Props {
  screen: Instance
  options: TopBarOptions
  /** The options of the back button, given by the screen below; null at the bottom of a stack. */
  wayBack: BackButtonOptions | null
  /** How far the bar reaches up behind the status bar. */
  paddingTop: number
}

export function TopBar({screen, options, wayBack, paddingTop}: Props) {
  const colorOf = useColor()
  const [isSearching, setIsSearching] = useState(false)
  const {background = {}, backButton = {}, leftButtons = [], rightButtons = [], searchBar} = options
  const onIOS = isIOS()
  const isFilled = options.title?.alignment === 'fill'
  const side = onIOS && !isFilled && [styles.share, styles.side]

  return (
    <View pointerEvents="box-none" style={{paddingTop, backgroundColor: colorOf(background.color)}}>
      {background.component && (
        <View style={StyleSheet.absoluteFill}>
          <TopBarComponent screen={screen} component={background.component} />
        </View>
      )}
      {!(isSearching && searchBar?.hideTopBarOnFocus) && (
        <View
          pointerEvents="box-none"
          style={[styles.row, isFilled && styles.filled, {height: barHeight()}]}
        >
          <View pointerEvents="box-none" style={[styles.buttons, side]}>
            {leftButtons.length === 0 && wayBack && backButton.visible !== false && (
              <BackButton color={colorOf(backButton.color)} wayBack={wayBack} />
            )}
            {leftButtons.map(button => (
              <TopBarButton key={button.id} {...{screen, button}} color={options.leftButtonColor} />
            ))}
          </View>
          <View
            pointerEvents="box-none"
            style={[styles.title, (isFilled || !onIOS) && styles.share]}
          >
            <TopBarTitle screen={screen} options={options} isCentred={onIOS} />
          </View>
          <View pointerEvents="box-none" style={[styles.buttons, styles.right, side]}>
            {rightButtons.map(button => (
              <TopBarButton
                key={button.id}
                {...{screen, button}}
                color={options.rightButtonColor}
              />
            ))}
          </View>
        </View>
      )}
      {onIOS && searchBar?.visible && (
        <SearchField {...{screen, searchBar, isSearching, setIsSearching}} />
      )}
    </View>
  )
}

function BackButton({color = '#ffffff', wayBack}: {color?: string; wayBack: BackButtonOptions}) {
  const {title = 'Back', showTitle, fontFamily, fontSize = 16} = wayBack
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title || 'Back'}
      onPress={goBack}
      style={({pressed}) => [styles.back, pressed && styles.pressed]}
    >
      <Icon name="back" color={color} />
      {isIOS() && showTitle && (
        <Text numberOfLines={1} style={{color, fontFamily, fontSize}}>
          {title}
        </Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8, gap: 8},
  filled: {gap: 0},
  buttons: {flexDirection: 'row', alignItems: 'center'},
  right: {justifyContent: 'flex-end'},
  title: {height: '100%', justifyContent: 'center', flexShrink: 1, minWidth: 0},
  share: {flexGrow: 1, flexShrink: 1, flexBasis: 0},
  // A long title is cut off before it reaches the buttons.
  side: {minWidth: 'auto'},
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 40,
    height: 44,
    paddingHorizontal: 6,
  },
  pressed: {opacity: 0.5},
})

import {StyleSheet} from 'react-native'
import {
  ScreenStackHeaderCenterView,
  type ScreenStackHeaderConfigProps,
  ScreenStackHeaderLeftView,
  ScreenStackHeaderRightView,
  ScreenStackHeaderSearchBarView,
  SearchBar,
  type SearchBarProps,
} from 'react-native-screens'

import {isIOS} from '@/platform/device/operatingSystem'
import {noteInput} from '@/platform/presses/userPause'

import type {
  AppearanceColor,
  BackButtonOptions,
  SearchBarOptions,
  TopBarOptions,
} from './host.types'
import {emit} from './hostEvents'
import type {Instance} from './model'
import {TopBarButton} from './TopBarButton'
import {TopBarTitle} from './TopBarTitle'

type ColorOf = (color: AppearanceColor | undefined) => string | undefined

function searchField(
  {id: componentId}: Instance,
  options: SearchBarOptions,
  colorOf: ColorOf,
): Omit<SearchBarProps, 'ref'> {
  const report = (text: string) => emit('searchTextChanged', {componentId, text})
  return {
    placeholder: options.placeholder,
    barTintColor: colorOf(options.backgroundColor),
    tintColor: colorOf(options.tintColor),
    textColor: colorOf(options.tintColor),
    hideNavigationBar: options.hideTopBarOnFocus,
    hideWhenScrolling: false,
    onChangeText({nativeEvent}) {
      noteInput()
      report(nativeEvent.text)
    },
    onCancelButtonPress: () => report(''),
  }
}

/** A transparent bar above the page would show what is behind the application. */
const barColor = (color: string | undefined, isOverPage: boolean, pageColor: string | undefined) =>
  color === 'transparent' && !isOverPage ? pageColor : color

/** The top bar as the phone draws it. `wayBack` is how the screen below names the back button, if there is one. */
export function nativeHeader(
  screen: Instance,
  topBar: TopBarOptions,
  wayBack: BackButtonOptions | null,
  pageColor: string | undefined,
  colorOf: ColorOf,
): ScreenStackHeaderConfigProps {
  const {title = {}, subtitle, backButton = {}, leftButtons = [], rightButtons = []} = topBar
  const {text} = title
  const hasOwnTitle = Boolean(title.component ?? subtitle?.text) || typeof text === 'object'
  // Android removes its title beside a button on the left, and has it grow without limit with the system's text size.
  const isDrawnHere = hasOwnTitle || (!isIOS() && text !== undefined)

  return {
    hidden: topBar.visible === false,
    translucent: topBar.drawBehind,
    backgroundColor: barColor(
      colorOf(topBar.background?.color),
      topBar.drawBehind === true,
      pageColor,
    ),
    hideShadow: topBar.noBorder,
    // Without any title, Android has what is drawn here begin below the back button.
    title: isIOS() ? (isDrawnHere ? '' : text) : ' ',
    titleColor: colorOf(title.color),
    titleFontFamily: title.fontFamily,
    titleFontSize: title.fontSize,
    color: colorOf(backButton.color),
    // On the first screen of a modal, Android would show one that leads nowhere.
    hideBackButton: !wayBack || backButton.visible === false || leftButtons.length > 0,
    backTitle: wayBack?.title,
    backTitleVisible: wayBack?.showTitle ?? false,
    backTitleFontFamily: wayBack?.fontFamily,
    backTitleFontSize: wayBack?.fontSize,
    children: (
      <>
        {leftButtons.length > 0 && (
          <ScreenStackHeaderLeftView>
            {leftButtons.map(button => (
              <TopBarButton key={button.id} {...{screen, button}} color={topBar.leftButtonColor} />
            ))}
          </ScreenStackHeaderLeftView>
        )}
        {isDrawnHere && (
          <ScreenStackHeaderCenterView
            style={!isIOS() && [styles.title, leftButtons.length > 0 && styles.besideButton]}
          >
            <TopBarTitle screen={screen} options={topBar} isCentred={isIOS()} />
          </ScreenStackHeaderCenterView>
        )}
        {rightButtons.length > 0 && (
          <ScreenStackHeaderRightView>
            {rightButtons.map(button => (
              <TopBarButton key={button.id} {...{screen, button}} color={topBar.rightButtonColor} />
            ))}
          </ScreenStackHeaderRightView>
        )}
        {isIOS() && topBar.searchBar?.visible && (
          <ScreenStackHeaderSearchBarView>
            <SearchBar {...searchField(screen, topBar.searchBar, colorOf)} />
          </ScreenStackHeaderSearchBarView>
        )}
      </>
    ),
  }
}

const styles = StyleSheet.create({
  // Otherwise Android centres it.
  title: {flexGrow: 1, justifyContent: 'flex-start'},
  besideButton: {paddingLeft: 8},
})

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

/** The top bar as the phone draws it. `wayBack` is how the screen below names the back button, if there is one. */
export function nativeHeader(
  screen: Instance,
  topBar: TopBarOptions,
  wayBack: BackButtonOptions | null,
  colorOf: ColorOf,
): ScreenStackHeaderConfigProps {
  const {title = {}, subtitle, backButton = {}, leftButtons = [], rightButtons = []} = topBar
  const {text} = title
  const hasOwnTitle = Boolean(title.component ?? subtitle?.text) || typeof text === 'object'

  return {
    hidden: topBar.visible === false,
    translucent: topBar.drawBehind,
    backgroundColor: colorOf(topBar.background?.color),
    hideShadow: topBar.noBorder,
    title: hasOwnTitle ? '' : text,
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
        {hasOwnTitle && (
          <ScreenStackHeaderCenterView>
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

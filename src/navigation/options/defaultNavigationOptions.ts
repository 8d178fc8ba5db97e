/*
 * Holds the options that `setDefaultOptions` starts from. It merges the theme's colours over them,
 * which replaces the backgrounds of the top bar and the layout, while the fonts, the title colour
 * and the bars' other settings stay as given here.
 */
import {deviceInformation} from '@/platform/device/deviceInformation'
import {isIOS} from '@/platform/device/operatingSystem'
import {fonts} from '@/themes/fontFamilies'
import {DEFAULT_STATUS_BAR_BACKGROUND_COLOR} from '@/themes/statusBar'

import type {ScreenOptions} from '../host/host.types'

export const DEFAULT_TOP_BAR_BACKGROUND_COLOR = '#1f69f2'
/**
 * Themes change the bar's background but not this colour, so it has to stay readable on the
 * 'header/modal' of each theme.
 */
export const DEFAULT_TOP_BAR_TITLE_COLOR = '#ffffff'

const DEFAULT_BACKGROUND_COLOR = '#f2f2f2'

/**
 * Worked out once, when the module loads. On an iOS tablet the `orientation` key is left out
 * altogether; everywhere else it is portrait.
 */
const mayRotate = isIOS() && deviceInformation.isTablet

/** What every screen looks like unless it says otherwise. */
export const defaultNavigationOptions = {
  statusBar: {
    visible: true,
    style: 'light',
    backgroundColor: DEFAULT_STATUS_BAR_BACKGROUND_COLOR,
  },
  topBar: {
    backButton: {color: DEFAULT_TOP_BAR_TITLE_COLOR, title: 'Back', showTitle: false},
    leftButtonColor: DEFAULT_TOP_BAR_TITLE_COLOR,
    rightButtonColor: DEFAULT_TOP_BAR_TITLE_COLOR,
    noBorder: true,
    background: {color: DEFAULT_TOP_BAR_BACKGROUND_COLOR},
    title: {
      fontSize: 18,
      fontFamily: fonts.helveticaNowBold,
      color: DEFAULT_TOP_BAR_TITLE_COLOR,
    },
    subtitle: {fontFamily: fonts.helveticaNowRegular, color: DEFAULT_TOP_BAR_TITLE_COLOR},
    elevation: 0,
    scrollEdgeAppearance: {active: true, noBorder: true},
  },
  bottomTabs: {titleDisplayMode: 'alwaysShow', backgroundColor: '#ffffff'},
  navigationBar: {backgroundColor: DEFAULT_STATUS_BAR_BACKGROUND_COLOR},
  layout: {
    backgroundColor: DEFAULT_BACKGROUND_COLOR,
    componentBackgroundColor: DEFAULT_BACKGROUND_COLOR,
    ...(!mayRotate && {orientation: ['portrait']}),
  },
  modalPresentationStyle: 'formSheet',
} satisfies ScreenOptions

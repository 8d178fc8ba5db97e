import {memo, useEffect} from 'react'
import {StatusBar, StyleSheet, View} from 'react-native'
import {ScreenStack, ScreenStackItem} from 'react-native-screens'

import {outOfReach} from '@/platform/accessibility/outOfReach'
import {useWindow} from '@/platform/appWindow/appWindow'
import {isIOS} from '@/platform/device/operatingSystem'
import {DialogHost} from '@/platform/dialogs/DialogHost'
import {noteInput} from '@/platform/presses/userPause'
import {useNavigationBarHeight} from '@/platform/safeArea/safeArea'
import {WindowInsetsProvider} from '@/platform/safeArea/WindowInsetsProvider'
import {Splash} from '@/platform/splash/Splash'
import {loadFonts} from '@/themes/loadFonts'

import {AboveModals} from './AboveModals'
import {useOverlayTop} from './barHeights'
import {CreatedComponent} from './CreatedComponent'
import {dialogLook} from './dialogLook'
import {isBlocking, overlayOptions, useEffectiveOptions} from './effectiveOptions'
import {emit} from './hostEvents'
import {hostState, useHostState} from './hostState'
import {type Instance, type Stack, topStack, withoutClosed} from './model'
import {NativeScreen} from './NativeScreen'
import {keysInReach} from './reach'
import {showTree} from './screenHost'
import {useHasUnsavedChanges} from './unsavedChanges'
import {useColor, useColorScheme} from './useColor'
import {useCoveredBottom} from './useCoveredBottom'

/** Draws the whole application with the phone's own stacks, modals and top bars. */
export function HostedScreens() {
  useWindow()
  const tree = useHostState(state => state.tree)
  const {root, modals, overlays} = tree
  const stack = topStack(tree)
  const scheme = useColorScheme()
  const isBlocked = overlays.some(isBlocking)
  const inReach = keysInReach(tree)
  useEffect(() => {
    // The event opens the first screen. Phones do not draw a text again when its typeface arrives later.
    void loadFonts().finally(() => emit('applicationLaunched', undefined))
  }, [])

  return (
    <WindowInsetsProvider>
      <View style={styles.fill} onTouchStart={noteInput} onTouchEnd={noteInput}>
        <ScreenStack style={styles.fill} {...(isBlocked && outOfReach)}>
          {root && screensOf(root)}
          {modals.map(modal => (
            <Modal key={modal.key} modal={modal} />
          ))}
        </ScreenStack>
        {stack && <SystemBars stack={stack} />}
        {overlays.map(overlay => {
          const isInReach = inReach.includes(overlay.key)
          return (
            <AboveModals key={overlay.key} isBlocking={isInReach && isBlocking(overlay)}>
              <Overlay overlay={overlay} isInReach={isInReach} />
            </AboveModals>
          )
        })}
        <DialogHost look={dialogLook(scheme)} />
        <Splash hasScreen={root !== null} />
      </View>
    </WindowInsetsProvider>
  )
}

const screensOf = ({screens, options, hasTopBar}: Stack, isInSheet = false) =>
  screens.map((screen, index) => (
    <NativeScreen
      key={screen.key}
      screen={screen}
      below={screens[index - 1]}
      stackOptions={options}
      hasTopBar={hasTopBar}
      isInSheet={isInSheet}
    />
  ))

/** Android draws its bars over the window, without a colour of their own. */
function SystemBars({stack}: {stack: Stack}) {
  const {statusBar = {}, navigationBar} = useEffectiveOptions(stack.options, stack.screens.at(-1)!)
  const colorOf = useColor()
  const barHeight = useNavigationBarHeight()
  const height = useOverlayTop(statusBar)
  return (
    <>
      <StatusBar
        barStyle={statusBar.style === 'dark' ? 'dark-content' : 'light-content'}
        hidden={statusBar.visible === false}
      />
      {!isIOS() && (
        <>
          <View
            style={[
              styles.statusBar,
              {height, backgroundColor: colorOf(statusBar.backgroundColor)},
            ]}
          />
          <View
            style={[
              styles.navigationBar,
              {height: barHeight, backgroundColor: colorOf(navigationBar?.backgroundColor)},
            ]}
          />
        </>
      )}
    </>
  )
}

const Modal = memo(function Modal({modal}: {modal: Stack}) {
  const {modalPresentationStyle, modalTransition} = useEffectiveOptions(
    modal.options,
    modal.screens[0]!,
  )
  const top = useEffectiveOptions(modal.options, modal.screens.at(-1)!)
  const isKept = useHasUnsavedChanges(modal)
  const isFullScreen = modalPresentationStyle === 'fullScreen'

  return (
    <ScreenStackItem
      screenId={String(modal.key)}
      style={StyleSheet.absoluteFill}
      headerConfig={{hidden: true}}
      // Android would draw a sheet with detents, and iOS one that does not give its content a height.
      stackPresentation={isFullScreen ? 'fullScreenModal' : isIOS() ? 'pageSheet' : 'modal'}
      stackAnimation={modalTransition === 'crossDissolve' ? 'fade' : 'slide_from_bottom'}
      gestureEnabled={top.modal?.swipeToDismiss !== false && !isKept}
      onDismissed={() => void showTree(withoutClosed(hostState().tree, modal.key))}
    >
      <ScreenStack style={styles.fill}>{screensOf(modal, isIOS() && !isFullScreen)}</ScreenStack>
    </ScreenStackItem>
  )
})

function Overlay({overlay, isInReach}: {overlay: Instance; isInReach: boolean}) {
  const {layout, statusBar = {}} = overlayOptions(overlay)
  const colorOf = useColor()
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        {
          top: useOverlayTop(statusBar),
          bottom: useCoveredBottom(overlay.key),
          backgroundColor: colorOf(layout?.componentBackgroundColor),
        },
        styles.aboveBars,
      ]}
      pointerEvents={isBlocking(overlay) ? 'auto' : 'box-none'}
      {...(!isInReach && outOfReach)}
    >
      <CreatedComponent
        instanceKey={overlay.key}
        id={overlay.id}
        name={overlay.name}
        passProps={overlay.passProps}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  // What slides in from below does not cover the system's buttons.
  aboveBars: {overflow: 'hidden'},
  statusBar: {position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none'},
  navigationBar: {position: 'absolute', bottom: 0, left: 0, right: 0, pointerEvents: 'none'},
})

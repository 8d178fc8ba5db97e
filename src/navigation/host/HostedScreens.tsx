import {memo, type ReactNode, useEffect} from 'react'
import {StatusBar, StyleSheet, View} from 'react-native'
import {FullWindowOverlay, ScreenStack, ScreenStackItem} from 'react-native-screens'

import {isIOS} from '@/platform/device/operatingSystem'
import {DialogHost} from '@/platform/dialogs/DialogHost'

import {overlayTop} from './barHeights'
import {CreatedComponent} from './CreatedComponent'
import {dialogLook} from './dialogLook'
import {isBlocking, overlayOptions, useEffectiveOptions} from './effectiveOptions'
import {emit} from './hostEvents'
import {hostState, useHostState} from './hostState'
import {type Instance, type Stack, topStack, withoutClosed} from './model'
import {NativeScreen} from './NativeScreen'
import {showTree} from './screenHost'
import {useColor, useColorScheme} from './useColor'

/** Draws the whole application with the phone's own stacks, modals and top bars. */
export function HostedScreens() {
  const tree = useHostState(state => state.tree)
  const {root, modals, overlays} = tree
  const stack = topStack(tree)
  const scheme = useColorScheme()
  useEffect(() => emit('applicationLaunched', undefined), [])

  return (
    <View style={styles.fill}>
      {stack && <StatusBarOf stack={stack} />}
      <ScreenStack style={styles.fill}>
        {root && screensOf(root)}
        {modals.map(modal => (
          <Modal key={modal.key} modal={modal} />
        ))}
      </ScreenStack>
      {overlays.length > 0 && (
        <AboveModals>
          {overlays.map(overlay => (
            <Overlay key={overlay.key} overlay={overlay} />
          ))}
        </AboveModals>
      )}
      <DialogHost look={dialogLook(scheme)} />
    </View>
  )
}

const screensOf = ({screens, options, hasTopBar}: Stack) =>
  screens.map((screen, index) => (
    <NativeScreen
      key={screen.key}
      screen={screen}
      below={screens[index - 1]}
      stackOptions={options}
      hasTopBar={hasTopBar}
    />
  ))

function StatusBarOf({stack}: {stack: Stack}) {
  const {statusBar = {}} = useEffectiveOptions(stack.options, stack.screens.at(-1)!)
  return (
    <StatusBar
      barStyle={statusBar.style === 'dark' ? 'dark-content' : 'light-content'}
      hidden={statusBar.visible === false}
    />
  )
}

const Modal = memo(function Modal({modal}: {modal: Stack}) {
  const {modalPresentationStyle, modalTransition} = useEffectiveOptions(
    modal.options,
    modal.screens[0]!,
  )
  const top = useEffectiveOptions(modal.options, modal.screens.at(-1)!)
  const isFullScreen = modalPresentationStyle === 'fullScreen'

  return (
    <ScreenStackItem
      screenId={String(modal.key)}
      style={StyleSheet.absoluteFill}
      headerConfig={{hidden: true}}
      // Android would draw a sheet with detents, and iOS one that does not give its content a height.
      stackPresentation={isFullScreen ? 'fullScreenModal' : isIOS() ? 'pageSheet' : 'modal'}
      stackAnimation={modalTransition === 'crossDissolve' ? 'fade' : 'slide_from_bottom'}
      gestureEnabled={top.modal?.swipeToDismiss !== false}
      onDismissed={() => void showTree(withoutClosed(hostState().tree, modal.key))}
    >
      <ScreenStack style={styles.fill}>{screensOf(modal)}</ScreenStack>
    </ScreenStackItem>
  )
})

/** On iOS a modal lies above the application's own window content. */
const AboveModals = ({children}: {children: ReactNode}) =>
  isIOS() ? (
    <FullWindowOverlay>{children}</FullWindowOverlay>
  ) : (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {children}
    </View>
  )

function Overlay({overlay}: {overlay: Instance}) {
  const {layout, statusBar = {}} = overlayOptions(overlay)
  const colorOf = useColor()
  return (
    <View
      style={[
        StyleSheet.absoluteFill,
        {
          top: overlayTop(statusBar),
          backgroundColor: colorOf(layout?.componentBackgroundColor),
        },
      ]}
      pointerEvents={isBlocking(overlay) ? 'auto' : 'box-none'}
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
const styles = StyleSheet.create({fill: {flex: 1}})

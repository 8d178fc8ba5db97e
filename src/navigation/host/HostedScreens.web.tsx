import {type CSSProperties, useEffect} from 'react'
import {useWindowDimensions} from 'react-native'
import InteractionManager from 'react-native-web/dist/exports/InteractionManager'

import {pageTitle} from '@/platform/browserHistory/pageTitle'
import {DialogHost} from '@/platform/dialogs/DialogHost'
import {ignoreSecondTaps} from '@/platform/presses/ignoreSecondTaps'
import {keepTouches} from '@/platform/presses/keepTouches'
import {noteInput} from '@/platform/presses/userPause'

import {dialogLook} from './dialogLook'
import {effectiveOptions, isBlocking} from './effectiveOptions'
import {goBack} from './goBack'
import {emit} from './hostEvents'
import {useHostState} from './hostState'
import {cardSize, ModalView} from './ModalView'
import {topStack} from './model'
import {OverlayView} from './OverlayView'
import {keysInReach} from './reach'
import {StackView} from './StackView'
import {screenName} from './titleWords'
import {useColorScheme} from './useColor'
import {useEscapeKey} from './useEscapeKey'
import {useMotion} from './useMotion'

// Lists render new rows between other work. Without this limit they wait until the browser is idle, which may
// never happen while the map moves, and stay blank.
InteractionManager.setDeadline(16)

ignoreSecondTaps()
keepTouches()
for (const input of ['keydown', 'pointerdown', 'pointerup', 'wheel']) {
  window.addEventListener(input, noteInput, {capture: true, passive: true})
}

/** Draws the whole application: the root stack, the modals over it, the overlays, and the dialogs. */
export function HostedScreens() {
  const tree = useHostState(state => state.tree)
  const {root, modals, overlays} = tree
  const defaults = useHostState(({defaultOptions}) => defaultOptions)
  const window = useWindowDimensions()
  const scheme = useColorScheme()
  useEffect(() => emit('applicationLaunched', undefined), [])
  const stack = topStack(tree)
  const name = stack
    ? screenName(effectiveOptions(defaults, stack.options, stack.screens.at(-1)!))
    : undefined
  useEffect(() => pageTitle.nameScreen(name), [name])

  const isBlocked = overlays.some(isBlocking)
  useEscapeKey(isBlocked && goBack)
  const inReach = keysInReach(tree)
  const lastFilling = modals
    .map(({options, screens}) => cardSize(effectiveOptions(defaults, options, screens[0]!), window))
    .lastIndexOf(null)

  return (
    <div style={windowStyle}>
      {root && (
        <StackView
          key={root.key}
          stack={root}
          isCovered={lastFilling >= 0}
          isReachable={!isBlocked && modals.length === 0}
        />
      )}
      {useMotion(modals).map(({item: modal, phase}, index) => (
        <ModalView
          key={modal.key}
          modal={modal}
          phase={phase}
          isCovered={index < lastFilling}
          isReachable={!isBlocked && modal.key === modals.at(-1)?.key}
        />
      ))}
      {overlays.map(overlay => (
        <OverlayView
          key={overlay.key}
          overlay={overlay}
          isReachable={inReach.includes(overlay.key)}
        />
      ))}
      <DialogHost look={dialogLook(scheme)} />
    </div>
  )
}

const windowStyle: CSSProperties = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
  // An area that only hides its overflow is scrolled when something near its edge gets the focus.
  overflow: 'clip',
}

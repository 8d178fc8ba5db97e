import {memo, useEffect, useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'

import {outOfReach} from '@/platform/accessibility/outOfReach'
import {isIOS} from '@/platform/device/operatingSystem'
import {useWindowInsets} from '@/platform/safeArea/safeArea'

import {barHeight} from './barHeights'
import {CreatedComponent} from './CreatedComponent'
import {effectiveOptions, useEffectiveOptions} from './effectiveOptions'
import type {ScreenOptions} from './host.types'
import {useHostState} from './hostState'
import {Layer} from './Layer'
import type {Instance} from './model'
import {TopBar} from './TopBar'
import {screenName} from './titleWords'
import {useColor} from './useColor'
import type {Phase} from './useMotion'

interface Props {
  screen: Instance
  below: Instance | undefined
  stackOptions: ScreenOptions
  hasTopBar: boolean
  /** Whether it is drawn in a modal's card, clear of the window's edges. */
  isInCard: boolean
  phase: Phase
  isCovered: boolean
  isReachable: boolean
}

const noInsets = {top: 0, right: 0, bottom: 0, left: 0}
const slidOut = {transform: 'translateX(100%)'}

export const ScreenView = memo(function ScreenView(props: Props) {
  const {screen, below, stackOptions, hasTopBar, isInCard, phase, isCovered, isReachable} = props
  const options = useEffectiveOptions(stackOptions, screen)
  const {topBar = {}, statusBar = {}, layout = {}, isContentLocked} = options
  const defaults = useHostState(({defaultOptions}) => defaultOptions)
  const colorOf = useColor()
  const isCreated = useLateCreation(isCovered)

  const windowInsets = useWindowInsets()
  const insets = isInCard ? noInsets : windowInsets
  const onIOS = isIOS()
  const hasBar = hasTopBar && topBar.visible !== false
  // Android colours the status bar, and without a top bar the content begins below it.
  const hasStatusBar = !onIOS && !statusBar.drawBehind && statusBar.visible !== false
  const paddingTop = hasStatusBar && !hasBar ? insets.top : 0
  // What a phone reports as covered: iOS counts a bar that lies over the content, Android does not.
  const coveredBehindBar = onIOS ? insets.top + barHeight() : insets.top
  const top = hasBar ? (topBar.drawBehind ? coveredBehindBar : 0) : insets.top - paddingTop
  const contentInsets = useMemo(() => ({...insets, top}), [insets, top])

  return (
    <Layer
      role="main"
      name={screenName(options)}
      phase={phase}
      away={slidOut}
      isHidden={isCovered}
      isReachable={isReachable}
      style={{backgroundColor: colorOf(layout.backgroundColor)}}
    >
      <View style={[styles.screen, {paddingTop}]}>
        {hasBar && (
          <View
            pointerEvents="box-none"
            style={topBar.drawBehind ? styles.barOverContent : styles.bar}
          >
            <TopBar
              screen={screen}
              options={topBar}
              wayBack={
                below
                  ? (effectiveOptions(defaults, stackOptions, below).topBar?.backButton ?? {})
                  : null
              }
              paddingTop={insets.top}
            />
          </View>
        )}
        <View
          testID={screen.id}
          {...(isContentLocked && outOfReach)}
          style={[styles.screen, {backgroundColor: colorOf(layout.componentBackgroundColor)}]}
        >
          <SafeAreaInsetsContext value={contentInsets}>
            {isCreated && (
              <CreatedComponent
                instanceKey={screen.key}
                id={screen.id}
                name={screen.name}
                passProps={screen.passProps}
              />
            )}
          </SafeAreaInsetsContext>
        </View>
      </View>
      {hasStatusBar && (
        <View
          style={[
            styles.statusBar,
            {height: insets.top, backgroundColor: colorOf(statusBar.backgroundColor)},
          ]}
        />
      )}
    </Layer>
  )
})

/** A covered screen that was never visible is created after the one above it has had time to draw. */
function useLateCreation(isCovered: boolean): boolean {
  const [isCreated, setIsCreated] = useState(!isCovered)
  if (!isCreated && !isCovered) setIsCreated(true)
  useEffect(() => {
    if (isCreated) return
    const timer = setTimeout(() => setIsCreated(true), 1000)
    return () => clearTimeout(timer)
  }, [isCreated])
  return isCreated
}

const styles = StyleSheet.create({
  screen: {flex: 1, minHeight: 0},
  statusBar: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, pointerEvents: 'none'},
  bar: {zIndex: 1},
  barOverContent: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1},
})

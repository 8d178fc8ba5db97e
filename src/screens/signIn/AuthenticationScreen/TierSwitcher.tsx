/*
 * Puts a small label with the current tier in a corner, and a press on it switches to another
 * tier. The choice goes through the store, so the label follows the dispatched action.
 */
import {StyleSheet} from 'react-native'
import {useDispatch} from 'react-redux'

import {BorderlessButton} from '@/components/Pressable/BorderlessButton'
import {Text} from '@/components/Text/Text'
import {buildConfig} from '@/platform/buildConfig/buildConfig'
import type {RootState} from '@/state/rootReducer'
import {setTier} from '@/state/runtimeConfig/actions'
import {PRODUCTION_APP_IDENTIFIER, TIERS} from '@/state/runtimeConfig/tiers'
import {useSelector} from '@/state/useSelector'

/**
 * Fixed when the module is loaded, as the identifier belongs to the build.
 */
const isProduction = buildConfig.APP_IDENTIFIER === PRODUCTION_APP_IDENTIFIER

/** Lets testers choose the servers. Hidden in the published application. */
export const TestingTierSwitcher = () => (isProduction ? null : <TierSwitcher />)

function TierSwitcher() {
  const dispatch = useDispatch()
  const tier = useSelector(({runtimeConfig}: RootState) => runtimeConfig.tier)
  // Toggles between two tiers: dev leads to qa, and every other tier, qa included, leads to dev.
  const next = tier === TIERS.dev ? TIERS.qa : TIERS.dev
  return (
    <BorderlessButton hitSlop={10} onPress={() => dispatch(setTier(next))} style={styles.corner}>
      <Text style={styles.label}>{tier.toUpperCase()}</Text>
    </BorderlessButton>
  )
}

const styles = StyleSheet.create({
  corner: {position: 'absolute', top: -10, right: -12},
  label: {fontSize: 10},
})

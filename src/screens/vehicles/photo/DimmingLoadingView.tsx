import {StyleSheet} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {useNavigationConstants} from '@/navigation/context/useNavigationConstants'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'
import {useTheme} from '@/themes/useTheme'

/** Covers a screen while the phone's photo library is open. */
export function DimmingLoadingView() {
  const theme = useTheme()
  const {topBarHeight} = useNavigationConstants()
  const {bottom} = useSafeAreaInsets()
  return (
    <LoadingView
      color={theme['generic/white']}
      style={[
        StyleSheet.absoluteFill,
        {backgroundColor: `${theme['generic/black']}80`, paddingBottom: topBarHeight + bottom},
      ]}
    />
  )
}

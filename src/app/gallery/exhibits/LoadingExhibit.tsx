import {View} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {SkeletonView} from '@/components/Loading/SkeletonView'
import {useTheme} from '@/themes/useTheme'

export function LoadingExhibit() {
  const theme = useTheme()
  return (
    <View style={{gap: 12}}>
      <View style={{height: 80}}>
        <LoadingView />
      </View>
      <SkeletonView />
      <SkeletonView style={{height: 14, width: '60%'}} direction="backward" />
      <SkeletonView startColor={theme['generic/blue']} stopColor={theme['generic/green']} />
    </View>
  )
}

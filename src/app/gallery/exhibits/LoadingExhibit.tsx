import {View} from 'react-native'

import {LoadingView} from '@/components/Loading/LoadingView'
import {SkeletonView} from '@/components/Loading/SkeletonView'

export function LoadingExhibit() {
  return (
    <View style={{gap: 12}}>
      <View style={{height: 80}}>
        <LoadingView />
      </View>
      <SkeletonView />
      <SkeletonView style={{height: 14, width: '60%'}} />
    </View>
  )
}

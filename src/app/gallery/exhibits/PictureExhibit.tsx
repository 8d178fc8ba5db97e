import {StyleSheet, View} from 'react-native'

import {RoundedContainerWithShadowView} from '@/components/Layout/RoundedContainerWithShadowView'
import {Icon} from '@/icons/Icon'
import {AppleMark, FacebookMark, GoogleMark} from '@/images/makersMarks'
import {Picture} from '@/images/Picture'
import {ThemePreview} from '@/images/ThemePreview'
import {Wordmark} from '@/images/Wordmark'
import {BlurredMapView} from '@/screens/liveMap/BlurredMapView'
import {useTheme} from '@/themes/useTheme'

const STATS = ['fuel', 'battery', 'engine', 'obd', 'road', 'care', 'bell'] as const
const OPTIONS = ['weather', 'device-location', 'traffic', 'speed-legend'] as const

export function PictureExhibit() {
  const theme = useTheme()
  return (
    <View style={{gap: 20}}>
      <View style={styles.row}>
        <Wordmark width={190} height={38} color={theme['logo/default']} />
        <FacebookMark size={23} />
        <GoogleMark size={22} />
        <AppleMark size={22} color={theme['icon/alerts']} />
      </View>
      <View style={styles.row}>
        {STATS.map(name => (
          <View key={name} style={[styles.stat, {backgroundColor: theme['button/card-map']}]}>
            <Picture name={theme[`icon-source/${name}`]} width={20} height={20} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        {([theme['map-settings/road-map'], 'satellite-map', 'hybrid-map'] as const).map(name => (
          <View key={name} style={styles.tile}>
            <Picture name={name} width={90} height={60} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        {OPTIONS.map(name => (
          <View key={name} style={styles.tile}>
            <Picture name={theme[`map-settings/${name}`]} width={60} height={60} />
          </View>
        ))}
      </View>
      <View style={styles.row}>
        <Icon name="faceId" size={136} lineWidth={5} color={theme['icon/faceid']} />
        <Icon name="touchId" size={130.56} lineWidth={5} color={theme['icon/faceid']} />
        <Icon name="biometrics" size={136} lineWidth={5} color={theme['icon/faceid']} />
        <Icon name="passwordEmail" color={theme['icon/faceid']} />
        <Icon name="passwordSet" color={theme['icon/faceid']} />
      </View>
      <View style={styles.row}>
        {(['light', 'dark', 'system'] as const).map(appearance => (
          <ThemePreview key={appearance} appearance={appearance} width={94} height={194} />
        ))}
        <BlurredMapView style={{width: 94, height: 194}} />
      </View>
      <View style={{width: 45}}>
        <RoundedContainerWithShadowView style={{height: 90}} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12},
  stat: {width: 47, height: 47, borderRadius: 16, alignItems: 'center', justifyContent: 'center'},
  tile: {borderRadius: 12, overflow: 'hidden'},
})

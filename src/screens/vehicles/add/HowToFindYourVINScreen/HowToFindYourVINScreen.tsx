import {StyleSheet, View} from 'react-native'

import {Page} from '@/components/Layout/Page'
import {Text} from '@/components/Text/Text'
import {closeButton} from '@/components/TopBarButton/closeButton'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {fonts} from '@/themes/fontFamilies'

import {VinOnInsuranceCard, VinOnPaperwork, VinOnVehicle} from './VinPlaces'

const places = [
  {
    title: 'On your vehicle',
    Picture: VinOnVehicle,
    caption:
      'Your VIN can most frequently be found on the driver-side interior dash, or inside the driver-side door post',
  },
  {
    title: 'On your insurance card',
    Picture: VinOnInsuranceCard,
    caption: 'Your VIN will be listed as part of the details of your account',
  },
  {
    title: 'On your vehicle paperwork',
    Picture: VinOnPaperwork,
    caption: 'Your VIN will be listed within the documents',
  },
]

export const HowToFindYourVINScreen: NavigationComponent = () => {
  return (
    <Page contentContainerStyle={styles.column}>
      {places.map(({title, Picture, caption}) => (
        <View key={title} style={styles.place}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <View style={styles.picture}>
            <Picture />
          </View>
          <Text style={styles.caption}>{caption}</Text>
        </View>
      ))}
    </Page>
  )
}
HowToFindYourVINScreen.navigationOptions = {
  topBar: {
    title: {text: 'Locate your VIN'},
    leftButtons: [closeButton('howToFindYourVinCloseButton')],
  },
}

const styles = StyleSheet.create({
  column: {alignSelf: 'center', width: '100%', maxWidth: 500, padding: 20, gap: 30},
  place: {gap: 12},
  title: {fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  picture: {width: '100%', aspectRatio: 2.066666667},
  caption: {lineHeight: 20, textAlign: 'center'},
})

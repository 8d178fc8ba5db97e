/*
 * Shows a fixed message with a car icon and offers logging out as the only button in its top bar.
 */
import {ScrollView, StyleSheet} from 'react-native'

import {Text} from '@/components/Text/Text'
import {logOutButton, useLogOutButton} from '@/components/TopBarButton/logOutButton'
import {Icon} from '@/icons/Icon'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {useTheme} from '@/themes/useTheme'

/** Receives whoever signs in to an account without vehicles. */
export const NoVehiclesScreen: NavigationComponent = () => {
  const theme = useTheme()
  // Belongs to the logOutButton in the navigation options below: the options put the button in the
  // bar, and this hook is called while the screen is mounted.
  useLogOutButton()
  return (
    <ScrollView contentContainerStyle={styles.column}>
      <Icon name="car" size={120} lineWidth={4} color={theme['icon/faceid']} />
      <Text role="heading" style={styles.title}>
        No vehicles yet
      </Text>
      <Text style={styles.text}>
        Your account is ready, but there is no vehicle in it to show you yet.
      </Text>
    </ScrollView>
  )
}
NoVehiclesScreen.displayName = 'NoVehiclesScreen'
NoVehiclesScreen.navigationOptions = {
  topBar: {title: {text: 'Add Vehicle'}, leftButtons: [logOutButton]},
}

/**
 * With flexGrow the content fills at least the height of the screen, so it is centred there, yet
 * it can grow beyond it and scroll when large text needs more room.
 */
const styles = StyleSheet.create({
  column: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 40},
  title: {marginTop: 30, fontSize: 22, textAlign: 'center'},
  text: {maxWidth: 320, marginTop: 15, lineHeight: 22, textAlign: 'center'},
})

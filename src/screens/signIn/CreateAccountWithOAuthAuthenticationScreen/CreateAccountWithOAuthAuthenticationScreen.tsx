import {StyleSheet, View} from 'react-native'

import {FormPage} from '@/components/Form/FormPage'
import {LegalLinks} from '@/components/LegalLinks/LegalLinks'
import {Text} from '@/components/Text/Text'
import {AppleMark, FacebookMark, GoogleMark} from '@/images/makersMarks'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {useHostComponentId} from '@/navigation/context/useHostComponentId'
import {useTransparentTopBarEffect} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {OAuthProvider} from '@/state/authentication/actions'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {showCompletionFailure} from '../failureAlerts'
import {CreateAccountWithOAuthAuthenticationForm} from './CreateAccountWithOAuthAuthenticationForm'

/** Addresses that Apple uses in place of the user's own. The user does not know them. */
const isRelayAddress = (email: string) => email.endsWith('@privaterelay.appleid.com')

/** Creates an account for a user who has signed in with a provider for the first time. */
export const CreateAccountWithOAuthAuthenticationScreen: NavigationComponent = () => {
  const componentId = useHostComponentId()
  const {oauthProvider, userData} = useGlobalNavigationProps(
    'CreateAccountWithOAuthAuthenticationScreen',
  )
  const {email} = userData
  const isApple = oauthProvider === 'apple'
  useTransparentTopBarEffect({canGoBack: true})

  const goOn = () => {
    const backToSignIn = {topBar: {backButton: {title: 'Log Out'}}}
    void ForwardNavigation.setStackRoot(componentId, [
      screen('AuthenticationScreen', {}, backToSignIn),
      screen('NoVehiclesScreen'),
    ])
  }

  return (
    <FormPage style={styles.column}>
      <View style={[styles.header, isApple && styles.shortHeader]}>
        <ProviderMark provider={oauthProvider} />
        {email && !isRelayAddress(email) && <Text style={styles.email}>{email}</Text>}
      </View>
      {!isApple && (
        <Text role="heading" style={styles.title}>
          Let's personalize your experience.
        </Text>
      )}
      <Text style={styles.explanation}>
        {isApple
          ? "Let's set up a mobile number to use for Accident Notifications."
          : 'We need a few pieces of information to enable services such as accident alert.'}
      </Text>
      <View style={styles.form}>
        <CreateAccountWithOAuthAuthenticationForm
          oauthProvider={oauthProvider}
          userData={userData}
          onSubmitSuccess={goOn}
          onSubmitError={showCompletionFailure}
        />
      </View>
      <View style={styles.footer}>
        <Text style={styles.agreement}>
          We will create an account for you by proceeding, and you agree to Quorvel's
        </Text>
        <LegalLinks />
      </View>
    </FormPage>
  )
}
CreateAccountWithOAuthAuthenticationScreen.navigationOptions = {
  name: 'Create Account',
  modal: {swipeToDismiss: false},
}

function ProviderMark({provider}: {provider: OAuthProvider}) {
  const theme = useTheme()
  if (provider === 'apple') return <AppleMark size={50} color={theme['icon/alerts']} />
  return provider === 'google' ? <GoogleMark size={50} /> : <FacebookMark size={50} />
}

const styles = StyleSheet.create({
  column: {paddingHorizontal: 20},
  header: {alignItems: 'center', gap: 15, marginTop: 50, marginBottom: 40},
  shortHeader: {marginBottom: 20},
  email: {fontFamily: fonts.helveticaNowBold},
  title: {marginBottom: 10, fontFamily: fonts.helveticaNowBold, fontSize: 18, textAlign: 'center'},
  explanation: {alignSelf: 'center', maxWidth: 300, lineHeight: 20, textAlign: 'center'},
  form: {marginTop: 30, marginBottom: 15},
  footer: {alignItems: 'center', gap: 5, marginVertical: 20},
  agreement: {maxWidth: 300, lineHeight: 20, textAlign: 'center'},
})

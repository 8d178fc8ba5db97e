import {lazy, Suspense, useEffect, useState} from 'react'
import {Keyboard, ScrollView, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {LegalLinks} from '@/components/LegalLinks/LegalLinks'
import {BusyBox} from '@/components/Loading/BusyBox'
import {LoadingView} from '@/components/Loading/LoadingView'
import {Text} from '@/components/Text/Text'
import {Wordmark} from '@/images/Wordmark'
import {ForwardNavigation} from '@/navigation/commands/ForwardNavigation'
import {ThrottleNavigation} from '@/navigation/commands/ThrottleNavigation'
import {useIsScreenFocused} from '@/navigation/context/useIsScreenFocused'
import {screenHost} from '@/navigation/host/screenHost'
import {useTransparentTopBarOptions} from '@/navigation/options/transparentTopBar'
import {screen} from '@/navigation/router/rootLayout'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import {backButton} from '@/platform/backButton/backButton'
import {logout, type SignInAnswer} from '@/state/authentication/actions'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import type {SuccessEntry} from '@/state/requests/createSlice'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {alertLoginFailure, alertProviderFailure, alertRegistrationFailure} from './alerts'
import {BiometricSetupCheckbox} from './BiometricSetupCheckbox'
import {LoginForm} from './LoginForm'
import {OAuthSignInForm} from './OAuthSignInForm'
import type {ProviderIdentity} from './ProviderSignIn'
import {TestingTierSwitcher} from './TierSwitcher'
import {useReturnToApplication} from './useReturnToApplication'

/** It brings the numbering plans of all countries along, which nobody else needs at the start. */
const RegistrationForm = lazy(async () => ({
  default: (await import('./RegistrationForm')).RegistrationForm,
}))

/** Both its registered name and its component id. */
const SELF = 'AuthenticationScreen'

interface AuthenticationProps {
  createAccountShown?: boolean
  /** These three come with an invitation. */
  email?: string
  phone?: string
  invitationShortId?: string
}

/** The way in: with a password, with a new account, or as who the user is elsewhere. The screens above it
 * on its stack belong to whoever has just signed in. */
export const AuthenticationScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const isScreenFocused = useIsScreenFocused()
  const {setProps} = useGlobalNavigationPropsActions()
  const isRegistering = useGlobalNavigationProps(
    ({createAccountShown}: AuthenticationProps) => createAccountShown,
  )
  const email = useGlobalNavigationProps((props: AuthenticationProps) => props.email)
  const phoneNumber = useGlobalNavigationProps(({phone}: AuthenticationProps) => phone)
  const invitationShortId = useGlobalNavigationProps(
    (props: AuthenticationProps) => props.invitationShortId,
  )
  const biometryName = useBiometryName()
  const [isSetupChecked, setIsSetupChecked] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [hasLeftForProvider, setHasLeftForProvider] = useState(false)
  const showNewcomer = useNewcomerScreen()

  // The screens above sign out by closing themselves.
  useEffect(() => {
    if (isScreenFocused) dispatch(logout())
  }, [dispatch, isScreenFocused])

  // Below this screen there is nothing for anybody who is not signed in.
  useEffect(() => {
    if (!isScreenFocused) return
    return backButton.onPress(() => {
      backButton.leaveApplication()
      return true
    })
  }, [isScreenFocused])

  useReturnToApplication(() => {
    // Whoever comes back from a provider is signing in already.
    if (isScreenFocused && !hasLeftForProvider) {
      dispatch(setAllowAutomaticBiometricAuthentication(true))
    }
  })

  const showForm = (form: {createAccountShown: boolean}) => setProps(SELF, form)
  const beBusy = () => setIsBusy(true)
  const afterFailure =
    <Failure extends unknown[]>(explain: (...failure: Failure) => void) =>
    (...failure: Failure) => {
      setIsBusy(false)
      explain(...failure)
    }

  function letIn({data}: SuccessEntry<SignInAnswer>) {
    setIsBusy(false)
    Keyboard.dismiss()
    showForm({createAccountShown: false})
    dispatch(setAllowAutomaticBiometricAuthentication(false))
    if (isSetupChecked) {
      setIsSetupChecked(false)
      const title = {topBar: {title: {text: biometryName}}}
      void ForwardNavigation.push(SELF, screen('BiometricAuthenticationOnboardScreen', title))
    } else if (data?.vehicles?.length) void screenHost.dismissModal(SELF)
    else void ForwardNavigation.push(SELF, screen('NoVehiclesScreen'))
  }

  const setupCheckbox = (
    <BiometricSetupCheckbox isChecked={isSetupChecked} onChange={setIsSetupChecked} />
  )

  return (
    <PageSheetKeyboardAvoidingView hasTopBar={false}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <View style={styles.logo}>
          <Wordmark color={theme['logo/default']} width={190} height={38} />
          <TestingTierSwitcher />
        </View>
        {isRegistering ? (
          <Suspense fallback={<LoadingView style={styles.awaitedForm} />}>
            <RegistrationForm
              invitation={{email, phoneNumber, invitationShortId}}
              onSubmit={beBusy}
              onSubmitSuccess={letIn}
              onSubmitError={afterFailure(alertRegistrationFailure)}
              onSignIn={() => showForm({createAccountShown: false})}
            >
              {setupCheckbox}
            </RegistrationForm>
          </Suspense>
        ) : (
          <LoginForm
            email={email}
            onSubmit={beBusy}
            onSubmitSuccess={letIn}
            onSubmitError={afterFailure(alertLoginFailure)}
            onResetPassword={showPasswordReset}
            onCreateAccount={() => showForm({createAccountShown: true})}
          >
            {setupCheckbox}
          </LoginForm>
        )}
        <View style={styles.providers}>
          <Text style={styles.orContinue}>Or continue with</Text>
          <OAuthSignInForm
            onBegin={() => {
              setHasLeftForProvider(true)
              beBusy()
            }}
            onSubmitSuccess={letIn}
            onSubmitError={afterFailure(alertProviderFailure)}
            onNewcomer={afterFailure(showNewcomer)}
          />
        </View>
        <View style={styles.legal}>
          {isRegistering && (
            <Text style={styles.agreement}>By creating an account, you agree to Quorvel's</Text>
          )}
          <LegalLinks />
        </View>
      </ScrollView>
      {isBusy && (
        <View style={[StyleSheet.absoluteFill, styles.cover]}>
          <BusyBox />
        </View>
      )}
    </PageSheetKeyboardAvoidingView>
  )
}
AuthenticationScreen.displayName = SELF
AuthenticationScreen.navigationOptions = {
  topBar: {
    visible: false,
    // Of the screens above, which it names the way back for.
    backButton: {fontFamily: fonts.helveticaNowRegular, fontSize: 16, showTitle: true},
  },
  modal: {swipeToDismiss: false},
}

const showPasswordReset = (email: string) =>
  ThrottleNavigation.showModal({
    stack: {
      id: 'PasswordResetStack',
      children: [
        {
          component: {
            name: 'RequestPasswordResetScreen',
            id: 'RequestPasswordResetScreen',
            passProps: {email},
          },
        },
      ],
    },
  })

/** Leads on somebody whom a provider knows, but who has no account yet. */
function useNewcomerScreen() {
  const options = useTransparentTopBarOptions({canGoBack: true})
  return (passProps: ProviderIdentity) => {
    const name = 'CreateAccountWithOAuthAuthenticationScreen'
    void ForwardNavigation.push(SELF, {component: {name, id: name, passProps, options}})
    screenHost.mergeOptions(SELF, {topBar: {backButton: {title: ''}}})
  }
}

const styles = StyleSheet.create({
  column: {flexGrow: 1, paddingTop: 30, paddingHorizontal: 32, paddingBottom: 30},
  logo: {alignSelf: 'center', marginBottom: 30},
  awaitedForm: {flex: 0, height: 430},
  providers: {alignItems: 'center', marginVertical: 20},
  orContinue: {marginBottom: 15},
  legal: {flexGrow: 1, justifyContent: 'flex-end', gap: 5},
  agreement: {textAlign: 'center'},
  cover: {alignItems: 'center', justifyContent: 'center'},
})

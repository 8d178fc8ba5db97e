import {useLayoutEffect, useRef, useState} from 'react'
import {Keyboard, type ScrollViewInstance, StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {TextButton} from '@/components/Button/TextButton'
import {FormPage} from '@/components/Form/FormPage'
import {LegalLinks} from '@/components/LegalLinks/LegalLinks'
import {Text} from '@/components/Text/Text'
import {Wordmark} from '@/images/Wordmark'
import {useClose} from '@/navigation/commands/useClose'
import {screenHost} from '@/navigation/host/screenHost'
import {useKeptState} from '@/navigation/host/useKept'
import {useTransparentTopBarOptions} from '@/navigation/options/transparentTopBar'
import type {NavigationComponent} from '@/navigation/wrappers/createWrapper'
import type {SignInAnswer} from '@/state/authentication/actions'
import {setAllowAutomaticBiometricAuthentication} from '@/state/biometricAuthentication/actions'
import {useBiometryName} from '@/state/biometrics/useBiometricMetadata'
import {useGlobalNavigationProps} from '@/state/globalNavigationProps/useGlobalNavigationProps'
import {useGlobalNavigationPropsActions} from '@/state/globalNavigationProps/useGlobalNavigationPropsActions'
import {fonts} from '@/themes/fontFamilies'
import {useTheme} from '@/themes/useTheme'

import {showLoginFailure, showProviderFailure, showRegistrationFailure} from '../failureAlerts'
import {openPasswordReset} from '../openPasswordReset'
import {BiometricSetupCheckbox} from './BiometricSetupCheckbox'
import {LoginForm} from './LoginForm'
import {OAuthSignInForm} from './OAuthSignInForm'
import {openAccountCompletion, openNext, SELF} from './openScreens'
import {RegistrationForm} from './RegistrationForm'
import {TestingTierSwitcher} from './TierSwitcher'
import {useSignedOutScreen} from './useSignedOutScreen'

/** The sign-in screen, with password, registration and sign-in providers. The screens that follow a sign-in are
 * opened above it. */
export const AuthenticationScreen: NavigationComponent = () => {
  const theme = useTheme()
  const dispatch = useDispatch()
  const close = useClose('modal')
  const biometryName = useBiometryName()
  const completionOptions = useTransparentTopBarOptions({canGoBack: true})
  const {createAccountShown, email, phone, invitationShortId} =
    useGlobalNavigationProps('AuthenticationScreen')
  const {setProps} = useGlobalNavigationPropsActions()
  const [isSetupChecked, setIsSetupChecked] = useKeptState('set-up', () => false)
  const [hasLeftForProvider, setHasLeftForProvider] = useState(false)
  useSignedOutScreen({hasLeftForProvider})

  const askedForRef = useRef<string>(null)
  const scrollView = useRef<ScrollViewInstance>(null)
  useLayoutEffect(() => {
    scrollView.current?.scrollTo({y: 0, animated: false})
    screenHost.mergeOptions(SELF, {name: createAccountShown ? 'Create Account' : 'Sign In'})
  }, [createAccountShown])

  const showForm = (form: 'login' | 'registration') =>
    setProps(SELF, {createAccountShown: form === 'registration'})

  const letIn = ({vehicles}: SignInAnswer) => {
    Keyboard.dismiss()
    showForm('login')
    dispatch(setAllowAutomaticBiometricAuthentication(false))
    setIsSetupChecked(false)
    openNext({
      hasVehicles: Boolean(vehicles?.length),
      setUp: isSetupChecked ? biometryName : null,
      close,
    })
  }

  const setupCheckbox = (
    <BiometricSetupCheckbox isChecked={isSetupChecked} onChange={setIsSetupChecked} />
  )
  return (
    <FormPage hasTopBar={false} ref={scrollView} style={styles.column}>
      <View style={styles.logo}>
        <Wordmark color={theme['logo/default']} width={190} height={38} />
        <TestingTierSwitcher />
      </View>
      {createAccountShown ? (
        <>
          <RegistrationForm
            invitation={{email, phoneNumber: phone, invitationShortId}}
            onSubmitSuccess={letIn}
            onSubmitError={showRegistrationFailure}
          >
            {setupCheckbox}
          </RegistrationForm>
          <View style={styles.otherWay}>
            <Text>Already have an account?</Text>
            <TextButton onPress={() => showForm('login')}>Sign in</TextButton>
          </View>
        </>
      ) : (
        <LoginForm
          askedForRef={askedForRef}
          email={email}
          onSubmitSuccess={letIn}
          onSubmitError={showLoginFailure}
          onResetPassword={openPasswordReset}
          onCreateAccount={() => showForm('registration')}
        >
          {setupCheckbox}
        </LoginForm>
      )}
      <OAuthSignInForm
        onBegin={() => setHasLeftForProvider(true)}
        onSubmitSuccess={letIn}
        onSubmitError={showProviderFailure}
        onNewcomer={identity => openAccountCompletion(identity, completionOptions)}
      />
      <View style={[styles.legal, !createAccountShown && styles.belowButtons]}>
        {createAccountShown && (
          <Text style={styles.agreement}>By creating an account, you agree to Quorvel's</Text>
        )}
        <LegalLinks />
      </View>
    </FormPage>
  )
}
AuthenticationScreen.navigationOptions = {
  name: 'Sign In',
  topBar: {
    visible: false,
    // The back button that the screens above show.
    backButton: {fontFamily: fonts.helveticaNowRegular, fontSize: 16, showTitle: true},
  },
  modal: {swipeToDismiss: false},
}

const styles = StyleSheet.create({
  column: {flexGrow: 1, paddingTop: 30, paddingHorizontal: 32, paddingBottom: 30},
  logo: {alignSelf: 'center', marginBottom: 30},
  otherWay: {marginTop: 15, flexDirection: 'row', justifyContent: 'center', gap: 5},
  legal: {flexGrow: 1, justifyContent: 'flex-end', gap: 5},
  // On Android, the links would otherwise get the touches of the buttons above them.
  belowButtons: {paddingTop: 25},
  agreement: {lineHeight: 20, textAlign: 'center'},
})

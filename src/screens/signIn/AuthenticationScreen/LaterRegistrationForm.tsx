import type {ComponentProps} from 'react'
import {StyleSheet, View} from 'react-native'

import {createLaterCode} from '@/components/LaterCode/createLaterCode'
import {AwaitedView} from '@/components/ServerData/AwaitedView'

import type {RegistrationForm} from './RegistrationForm'

const useRegistrationForm = createLaterCode(async () => {
  // oxlint-disable-next-line house/imports-go-down -- the one file that is loaded later
  const {registrationForm} = await import('@/app/registry/laterCode')
  return registrationForm()
})

/** Loaded later, because the form contains the phone number formats of all countries. */
export function LaterRegistrationForm(props: ComponentProps<typeof RegistrationForm>) {
  const {code, fetch} = useRegistrationForm()
  return code ? (
    <code.RegistrationForm {...props} />
  ) : (
    <View style={styles.awaitedForm}>
      <AwaitedView name="the form" fetch={fetch} />
    </View>
  )
}

const styles = StyleSheet.create({awaitedForm: {height: 434}})

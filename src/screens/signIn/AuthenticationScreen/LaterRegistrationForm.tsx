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

/** The form brings the numbering plans of all countries along, which nobody else needs at the start. */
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

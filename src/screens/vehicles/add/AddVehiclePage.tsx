import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'

import {FormPage} from '@/components/Form/FormPage'

/** The layout of the steps for adding a vehicle: a form that fills the screen and scrolls above the keyboard. */
export function AddVehiclePage({children}: {children: ReactNode}) {
  return <FormPage style={styles.column}>{children}</FormPage>
}

const styles = StyleSheet.create({column: {flexGrow: 1, padding: 30}})

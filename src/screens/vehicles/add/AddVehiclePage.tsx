import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'

import {FormPage} from '@/components/Form/FormPage'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

/** The layout of the steps for adding a vehicle: a form that fills the screen and scrolls above the keyboard. */
export function AddVehiclePage({children}: {children: ReactNode}) {
  const {bottom} = useSafeAreaInsets()
  return <FormPage style={[styles.column, {paddingBottom: bottom + 30}]}>{children}</FormPage>
}

const styles = StyleSheet.create({column: {flexGrow: 1, paddingTop: 30, paddingHorizontal: 30}})

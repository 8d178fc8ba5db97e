import type {ReactNode} from 'react'
import {ScrollView, StyleSheet} from 'react-native'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {useSafeAreaInsets} from '@/state/safeArea/useSafeAreaInsets'

/** What the steps of adding a vehicle look like: a form that fills the screen, and scrolls above the keyboard. */
export function AddVehiclePage({children}: {children: ReactNode}) {
  const {bottom} = useSafeAreaInsets()
  return (
    <PageSheetKeyboardAvoidingView>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.column, {paddingBottom: bottom + 30}]}
      >
        {children}
      </ScrollView>
    </PageSheetKeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({column: {flexGrow: 1, paddingTop: 30, paddingHorizontal: 30}})

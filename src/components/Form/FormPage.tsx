import type {ReactNode, Ref} from 'react'
import {ScrollView} from 'react-native'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'

interface FormPageProps {
  children: ReactNode
  ref?: Ref<ScrollView>
}

/** Holds the tables of a form that is edited in a modal. */
export const FormPage = ({children, ref}: FormPageProps) => (
  <PageSheetKeyboardAvoidingView>
    <ScrollView
      ref={ref}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{paddingTop: 25, paddingBottom: 40}}
    >
      {children}
    </ScrollView>
  </PageSheetKeyboardAvoidingView>
)

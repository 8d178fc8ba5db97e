import type {ReactNode, Ref} from 'react'
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {column} from '@/components/Layout/column'

interface FormPageProps {
  children: ReactNode
  ref?: Ref<ScrollView>
  hasTopBar?: boolean
  /** The style of the scrolling column, which is never wider than comfortable to read. Without it the content
   * fills the width, as tables do. */
  style?: StyleProp<ViewStyle>
}

/** A form that fills the screen, and scrolls above the keyboard. */
export const FormPage = ({children, hasTopBar, ref, style}: FormPageProps) => (
  <PageSheetKeyboardAvoidingView hasTopBar={hasTopBar}>
    <ScrollView
      ref={ref}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={style ? [styles.column, style] : styles.tables}
    >
      {children}
    </ScrollView>
  </PageSheetKeyboardAvoidingView>
)

const styles = StyleSheet.create({
  column,
  tables: {paddingTop: 25, paddingBottom: 40},
})

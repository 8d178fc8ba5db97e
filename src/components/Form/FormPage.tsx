import {type ReactNode, type RefObject, useRef} from 'react'
import {type ScrollViewInstance, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'

import {PageSheetKeyboardAvoidingView} from '@/components/KeyboardAvoiding/PageSheetKeyboardAvoidingView'
import {useFieldInSight} from '@/components/KeyboardAvoiding/useFieldInSight'
import {column} from '@/components/Layout/column'
import {Page} from '@/components/Layout/Page'

interface FormPageProps {
  children: ReactNode
  ref?: RefObject<ScrollViewInstance | null>
  hasTopBar?: boolean
  /** False if the screen itself scrolls, to more than the field in use. */
  scrollsToField?: boolean
  /** The style of the scrolling column, which is never wider than comfortable to read. Without it the content
   * fills the width, as tables do. */
  style?: StyleProp<ViewStyle>
}

/** A form that fills the screen, and scrolls above the keyboard. */
export function FormPage({children, hasTopBar, ref, scrollsToField = true, style}: FormPageProps) {
  const ownRef = useRef<ScrollViewInstance>(null)
  const page = ref ?? ownRef
  useFieldInSight(page, scrollsToField)
  return (
    <PageSheetKeyboardAvoidingView hasTopBar={hasTopBar}>
      <Page
        ref={page}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={style ? [styles.column, style] : styles.tables}
      >
        {children}
      </Page>
    </PageSheetKeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  column,
  tables: {paddingTop: 25, paddingBottom: 40},
})

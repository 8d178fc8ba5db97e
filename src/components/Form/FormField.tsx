import {useId} from 'react'
import {StyleSheet, View, type ViewProps} from 'react-native'

import {LabelText} from '@/components/TableView/LabelText'
import {ErrorIdContext} from '@/components/TextInput/errorContext'
import {useTheme} from '@/themes/useTheme'

import {FormErrorText} from './FormErrorText'

interface FormFieldProps extends ViewProps {
  label?: string
  /** The error message. */
  error?: string
}

/** An input outside a table, with its label above and its error message below. */
export function FormField({label, error, children, style, ...props}: FormFieldProps) {
  const theme = useTheme()
  const errorId = useId()
  return (
    <View {...props} style={[styles.field, style]}>
      {label && <LabelText style={[styles.label, {color: theme['text/label']}]}>{label}</LabelText>}
      <ErrorIdContext value={error ? errorId : undefined}>{children}</ErrorIdContext>
      {error && (
        <FormErrorText id={errorId} style={styles.error}>
          {error}
        </FormErrorText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: {marginBottom: 10},
  label: {marginTop: 4, marginBottom: 5, fontSize: 12},
  error: {marginTop: 5},
})

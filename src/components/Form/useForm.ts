import {isEmptyObject} from 'es-toolkit'
import {useInsertionEffect, useMemo, useSyncExternalStore} from 'react'

import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useKept} from '@/navigation/host/useKept'

import {findEdits} from './applyEdits'
import {createForm, type FieldName, type FormOptions} from './createForm'
import {findErrors} from './findErrors'

export type Form<Values extends object> = ReturnType<typeof useForm<Values>>

/** The state of a form and its operations. The functions never change, so a top-bar button or another screen
 * can keep them. */
export function useForm<Values extends object>(options: FormOptions<Values>) {
  const fieldNames = Object.keys(options.initialValues).join()
  const form = useKept(`form with ${fieldNames}`, () => createForm(options))
  useInsertionEffect(() => form.setOptions(options))
  const state = useSyncExternalStore(form.subscribe, form.getState)

  const {fields, schema} = options
  const {initialValues, values, isSubmitting} = state
  const errors = useMemo(() => findErrors(schema, values), [schema, values])
  const isChanged = useMemo(
    () => !isEmptyObject(findEdits({before: initialValues, after: values})),
    [initialValues, values],
  )
  useUnsavedChanges(isChanged && !options.isFleeting)
  const isValid = errors.size === 0
  const canSubmit = isChanged && isValid
  const {finishSubmitting, focus, follow, keep, reset, setValue, submit} = form

  return {
    values,
    initialValues,
    isChanged,
    isValid,
    isSubmitting,
    hasTriedToSubmit: state.hasTriedToSubmit,
    /** The state of the save button in the top bar. */
    submitState: isSubmitting ? 'busy' : canSubmit ? 'enabled' : 'disabled',
    errorOf: (field: FieldName<Values>) => errors.get(field),
    /** An error is shown only after the user had the chance to correct the field. */
    shownErrorOf: (field: FieldName<Values>) =>
      state.touched.has(field) || state.hasTriedToSubmit ? errors.get(field) : undefined,
    /** The props for the text input of a field. */
    input: <Field extends FieldName<Values>>(field: Field) => ({
      value: values[field],
      ...form.inputProps(field, fields?.[field]),
    }),
    /** The props for any other control of a field. */
    control: <Field extends FieldName<Values>>(field: Field) => ({
      value: values[field],
      onChange: (value: Values[Field]) => setValue(field, value),
    }),
    setValue,
    submit,
    finishSubmitting,
    follow,
    keep,
    reset,
    focus,
  } as const
}

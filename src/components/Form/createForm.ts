import {createRef, type RefObject} from 'react'
import type {AnyObjectSchema} from 'yup'

import type {TextInputHandle, TextInputProps} from '@/components/TextInput/TextInput'

import {applyEdits} from './applyEdits'
import {findErrors} from './findErrors'

export type FieldName<Values> = Extract<keyof Values, string>

interface FieldOptions<Values> {
  /** The return key moves the focus to this field. */
  next?: FieldName<Values>
  /** The return key submits the form. */
  submits?: boolean
  /** Removes blanks at both ends of the value: with every key, or when the user leaves the field. */
  trim?: 'always' | 'whenLeft'
  /** Shows an error once the user has left the field, and not only after an attempt to submit. */
  checkedWhenLeft?: boolean
}

export interface FormOptions<Values extends object> {
  /** Only the first value is used. */
  initialValues: Values
  /** Without a schema, all values are valid. Its tests must be synchronous. */
  schema?: AnyObjectSchema
  fields?: {readonly [Field in FieldName<Values>]?: FieldOptions<Values>}
  /** True if the values are quick to enter again: the screen may close without asking. */
  isFleeting?: boolean
  /** Called with valid values. The form counts as submitting until `finishSubmitting` or `reset`. */
  onSubmit: (values: Values) => void
}

type ReturnKeyProps = Pick<TextInputProps, 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'>

interface FormState<Values> {
  /** Without changes, the form has these values. */
  initialValues: Values
  values: Values
  touched: ReadonlySet<string>
  hasTriedToSubmit: boolean
  isSubmitting: boolean
}

const start = <Values>(initialValues: Values): FormState<Values> => ({
  initialValues,
  values: initialValues,
  touched: new Set(),
  hasTriedToSubmit: false,
  isSubmitting: false,
})

function withTrimmed<Values extends object>(values: Values, field: keyof Values): Values {
  const value: unknown = values[field]
  return typeof value === 'string' ? {...values, [field]: value.trim()} : values
}

/** Keeps the state of a form outside React, since the user may leave a field and submit the form before the
 * next render. */
export function createForm<Values extends object>(options: FormOptions<Values>) {
  type Name = FieldName<Values>

  let latestOptions = options
  let state = start(options.initialValues)
  const listeners = new Set<() => void>()
  const inputs = new Map<Name, RefObject<TextInputHandle | null>>()

  const change = (changes: Partial<FormState<Values>>) => {
    state = {...state, ...changes}
    for (const listener of listeners) listener()
  }

  const refOf = (field: Name) => {
    const ref = inputs.get(field) ?? createRef<TextInputHandle>()
    inputs.set(field, ref)
    return ref
  }
  const focus = (field: Name) => refOf(field).current?.focus()

  const setValue = <Field extends Name>(field: Field, value: Values[Field]) =>
    change({values: {...state.values, [field]: value}})

  const submit = () => {
    if (state.isSubmitting) return
    const {fields, onSubmit, schema} = latestOptions
    let {values} = state
    // The last field may still have the focus, so its value has not been trimmed yet.
    for (const field in values) if (fields?.[field]?.trim) values = withTrimmed(values, field)
    const isValid = findErrors(schema, values).size === 0
    change({values, hasTriedToSubmit: true, isSubmitting: isValid})
    if (isValid) onSubmit(values)
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => {
        listeners.delete(listener)
      }
    },
    setOptions(next: FormOptions<Values>) {
      latestOptions = next
    },
    setValue,
    focus,
    submit,
    finishSubmitting: () => change({isSubmitting: false}),
    /** For a form of which only a part was saved: these values now count as unchanged. */
    keep: (values: Partial<Values>) => change({initialValues: {...state.initialValues, ...values}}),
    /** Updates the values that the user has not changed. */
    follow: (newest: Values) =>
      change({
        initialValues: newest,
        values: applyEdits({before: state.initialValues, after: state.values, newest}),
      }),
    /** The new initial values count as unchanged. */
    reset: (initialValues = state.initialValues) => change(start(initialValues)),

    inputProps<Field extends Name>(field: Field, options: FieldOptions<Values> = {}) {
      const {checkedWhenLeft, next, submits, trim} = options
      const returnKey: ReturnKeyProps = next
        ? {returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => focus(next)}
        : submits
          ? {returnKeyType: 'done', onSubmitEditing: submit}
          : {}
      return {
        ...returnKey,
        ref: refOf(field),
        onChangeText(value: Values[Field]) {
          setValue(field, value)
          if (trim === 'always') change({values: withTrimmed(state.values, field)})
        },
        onBlur() {
          if (trim) change({values: withTrimmed(state.values, field)})
          if (checkedWhenLeft) change({touched: new Set(state.touched).add(field)})
        },
      }
    },
  }
}

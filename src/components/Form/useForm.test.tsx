import {act, fireEvent, render, renderHook, screen} from '@testing-library/react'
import {object, string} from 'yup'

import {TextInput} from '@/components/TextInput/TextInput'

import {applyEdits} from './applyEdits'
import {FormErrorText} from './FormErrorText'
import {type Form, useForm} from './useForm'

const schema = object({
  name: string().trim().required('First name is required.'),
  email: string().email('Email must be valid.').required('Email is required.'),
  phone: string().test('phone', 'Mobile number must be valid.', (phone = '') => phone !== '312'),
})
const initialValues = {name: '', email: '', phone: ''}

let form: Form<typeof initialValues>
const submitted = jest.fn()

function Registration() {
  form = useForm({
    initialValues,
    schema,
    fields: {
      name: {next: 'email', trim: 'whenLeft', checkedWhenLeft: true},
      email: {next: 'phone', trim: 'always'},
      phone: {submits: true},
    },
    onSubmit: submitted,
  })
  return (['name', 'email', 'phone'] as const).map(field => (
    <div key={field}>
      <TextInput {...form.input(field)} accessibilityLabel={field} />
      <FormErrorText>{form.shownErrorOf(field)}</FormErrorText>
    </div>
  ))
}

const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', {name})
const type = (name: string, value: string) => fireEvent.change(field(name), {target: {value}})
const pressReturn = (name: string) => fireEvent.keyDown(field(name), {key: 'Enter'})
const errors = () => screen.queryAllByRole('alert').map(({textContent}) => textContent)

beforeEach(() => {
  submitted.mockClear()
  render(<Registration />)
})

test('the return key leads through the fields and submits what is valid', () => {
  act(() => field('name').focus())
  type('name', ' Ana ')
  pressReturn('name')
  expect(document.activeElement).toBe(field('email'))
  expect(form.values.name).toBe('Ana')

  type('email', 'ana@example.com ')
  expect(form.values.email).toBe('ana@example.com')
  pressReturn('email')
  type('phone', '312')
  pressReturn('phone')
  expect(errors()).toEqual(['Mobile number must be valid.'])
  expect(submitted).not.toHaveBeenCalled()

  type('phone', '')
  expect(errors()).toEqual([])
  pressReturn('phone')
  expect(submitted).toHaveBeenCalledWith({name: 'Ana', email: 'ana@example.com', phone: ''})
})

test('a field tells what is wrong when it was left, or when the form was submitted', () => {
  for (const name of ['name', 'email']) act(() => field(name).focus())
  act(() => field('email').blur())
  expect(errors()).toEqual(['First name is required.'])
  act(() => form.submit())
  expect(errors()).toEqual(['First name is required.', 'Email is required.'])
  type('email', 'ana')
  expect(errors()).toEqual(['First name is required.', 'Email must be valid.'])
})

test('a button that saves is enabled by valid changes, and busy until the form is done', () => {
  const states = [form.submitState]
  const step = (change: () => void) => {
    act(change)
    states.push(form.submitState)
  }
  step(() => form.setValue('name', 'Ana'))
  step(() => form.setValue('email', 'ana@example.com'))
  step(form.submit)
  step(form.finishSubmitting)
  step(() => form.reset({...initialValues, name: 'Ana', email: 'ana@example.com'}))
  step(() => form.setValue('name', 'Dana'))
  step(() => form.setValue('name', 'Ana'))
  expect(states).toEqual([
    'disabled',
    'disabled',
    'enabled',
    'busy',
    'enabled',
    'disabled',
    'enabled',
    'disabled',
  ])
})

test('blanks are gone from the ends even when the field was never left', () => {
  type('name', 'Ana ')
  type('email', 'ana@example.com')
  act(form.submit)
  expect(submitted).toHaveBeenCalledWith({name: 'Ana', email: 'ana@example.com', phone: ''})
})

test('what was absent is unchanged once it is empty or off again, and choices once they are the same', () => {
  const before: {name?: string; isSelf?: boolean; tags: string[]} = {
    name: undefined,
    isSelf: undefined,
    tags: ['work', 'school'],
  }
  const {result} = renderHook(() => useForm({initialValues: before, onSubmit: submitted}))
  const {setValue} = result.current
  const enter = (name: string, isSelf: boolean, tags: string[]) =>
    act(() => {
      setValue('name', name)
      setValue('isSelf', isSelf)
      setValue('tags', tags)
    })
  for (const [name, isSelf, tags, isChanged] of [
    ['Ana', false, ['work', 'school'], true],
    ['', true, ['work', 'school'], true],
    ['', false, ['school'], true],
    ['', false, ['school', 'work'], false],
  ] as const) {
    enter(name, isSelf, [...tags])
    expect(result.current.isChanged).toBe(isChanged)
  }
  const newest = {name: 'Named elsewhere', isSelf: true, tags: []}
  expect(applyEdits({before, after: result.current.values, newest})).toEqual(newest)
})

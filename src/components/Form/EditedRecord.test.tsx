import {act, cleanup, fireEvent, render, screen} from '@testing-library/react'
import {pick} from 'es-toolkit'
import {Provider} from 'react-redux'

import {TextInput} from '@/components/TextInput/TextInput'
import {IsScreenFocusedContext} from '@/navigation/context/useIsScreenFocused'
import {useSaving} from '@/navigation/host/unsavedChanges'
import {showAlert} from '@/platform/dialogs/dialogs'
import {setToken} from '@/state/authorization/actions'
import {type Contact, fetchContacts, updateContact} from '@/state/contacts/actions'
import {type ActionStatus, createStatusAction} from '@/state/requests/actions'

import {answered} from '../../../test/answered'
import {createListeningStore} from '../../../test/createListeningStore'
import {type Edited, EditedRecord} from './EditedRecord'
import {useRecordForm} from './useRecordForm'

jest.mock('@/platform/dialogs/dialogs')

const ana: Contact = {_id: 'ana', name: 'Ana', phoneNumber: '1', isSelf: false}
const close = jest.fn()
const showFailure = jest.fn()

function Recipient({edited}: {edited: Edited<Contact>}) {
  const form = useRecordForm({
    edited,
    toValues: contact => pick(contact!, ['name', 'phoneNumber']),
    toRequest: values => updateContact('ana', {userId: 'kim', ...values}),
    onSuccess: close,
    onError: showFailure,
  })
  return (
    <>
      <TextInput {...form.input('name')} accessibilityLabel="name" />
      <TextInput {...form.input('phoneNumber')} accessibilityLabel="number" />
      <button type="button" onClick={form.submit}>
        {form.submitState}
      </button>
    </>
  )
}

function Deletion() {
  useSaving(true)
  return null
}

/** Opens the form of a contact. */
function setUp({copy, isDeleting = false}: {copy?: Contact[]; isDeleting?: boolean}) {
  cleanup()
  jest.clearAllMocks()
  const store = createListeningStore()
  store.dispatch(setToken('token'))
  if (copy) store.dispatch(answered(fetchContacts(), copy))
  render(
    <Provider store={store}>
      <IsScreenFocusedContext value={{isScreenFocused: true}}>
        <EditedRecord
          name="contact"
          read={fetchContacts}
          select={({contacts}) => contacts.data?.find(({_id}) => _id === 'ana')}
          isSentWhole
          close={close}
        >
          {edited => (
            <>
              <Recipient edited={edited} />
              {isDeleting && <Deletion />}
            </>
          )}
        </EditedRecord>
      </IsScreenFocusedContext>
    </Provider>,
  )
  const newest = () => store.getState().contacts.loading.at(-1)
  return {
    answer: (status: ActionStatus, payload: object) =>
      act(async () => {
        store.dispatch(createStatusAction(status, {action: newest()!, payload}))
      }),
    sent: () => newest()?.payload,
  }
}

const shown = () => screen.queryAllByRole<HTMLInputElement>('textbox').map(({value}) => value)
const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', {name}), {target: {value}})
const save = () => act(async () => screen.getByRole('button').click())
const put = (data: object) => ({request: expect.objectContaining({method: 'PUT', data})})

test('changes of others appear in fields that the user has not changed, and are never overwritten', async () => {
  const {answer, sent} = setUp({copy: [ana]})
  type('name', 'Anna')
  await answer('SUCCESS', {data: [{...ana, name: 'A.', phoneNumber: '2'}]})
  expect(shown()).toEqual(['Anna', '2'])

  await save()
  expect(screen.getByRole('button').textContent).toBe('busy')
  await answer('SUCCESS', {data: [{...ana, name: 'A.', phoneNumber: '3'}]})
  expect(sent()).toEqual(put({userId: 'kim', name: 'Anna', phoneNumber: '3'}))
  await answer('SUCCESS', {})
  expect(close).toHaveBeenCalledTimes(1)
})

test('a save waits for the record, and can be tried again when that does not come', async () => {
  const {answer, sent} = setUp({copy: [ana]})
  type('name', 'Anna')
  await save()
  await answer('ERROR', {message: 'no network'})
  expect(showFailure).toHaveBeenCalledTimes(1)
  await save()
  await answer('SUCCESS', {data: [{...ana, phoneNumber: '2'}]})
  expect(sent()).toEqual(put({userId: 'kim', name: 'Anna', phoneNumber: '2'}))
})

test('without a copy the form waits', async () => {
  const {answer} = setUp({})
  expect(screen.getByRole('progressbar', {name: 'Loading the contact'})).toBeDefined()
  await answer('ERROR', {response: {status: 500}})
  expect(screen.getByRole('alert').textContent).toBe('The contact could not be loaded.')
  await save()
  await answer('SUCCESS', {data: [ana]})
  expect(shown()).toEqual(['Ana', '1'])
})

test.each([
  ['it is not among the others', ['SUCCESS', {data: []}]],
  ['the service refuses it', ['ERROR', {response: {status: 404}}]],
] as const)(
  'a form whose record is gone closes once its user has read so: %s',
  async (_, [status, payload]) => {
    const expectLeft = () => {
      expect(showAlert).toHaveBeenCalledTimes(1)
      const [, message, buttons] = jest.mocked(showAlert).mock.lastCall!
      expect(message).toBe('This contact no longer exists.')
      expect(close).not.toHaveBeenCalled()
      buttons![0]!.onPress!()
      expect(close).toHaveBeenCalledTimes(1)
      expect(showFailure).not.toHaveBeenCalled()
    }
    await setUp({copy: [ana]}).answer(status, payload)
    expectLeft()

    const {answer} = setUp({copy: [ana]})
    await answer('SUCCESS', {data: [ana]})
    type('name', 'Anna')
    await save()
    await answer(status, payload)
    expectLeft()
  },
)

test('whoever deletes a record himself is not told that it is gone', async () => {
  await setUp({copy: [ana], isDeleting: true}).answer('SUCCESS', {data: []})
  expect(showAlert).not.toHaveBeenCalled()
})

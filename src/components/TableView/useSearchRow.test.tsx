import {act, fireEvent, render, screen} from '@testing-library/react'

import {emit} from '@/navigation/host/hostEvents'
import {isIOS} from '@/platform/device/operatingSystem'
import {GlobalNavigationPropsComponentIdContext} from '@/state/globalNavigationProps/componentId'

import {useSearchRow} from './useSearchRow'

jest.mock('@/platform/device/operatingSystem', () => ({
  ...jest.requireActual('@/platform/device/operatingSystem'),
  isIOS: jest.fn(() => false),
}))

function Companies() {
  const {searchText, searchRow} = useSearchRow({placeholder: 'Search'})
  return (
    <>
      {searchRow}
      <p>Looking for {searchText}</p>
    </>
  )
}

test('the row keeps its text when it is left', () => {
  render(<Companies />)
  const field = screen.getByRole('searchbox')
  act(() => field.focus())
  fireEvent.change(field, {target: {value: 'ins'}})
  fireEvent.click(screen.getByText('Cancel'))
  expect(document.activeElement).not.toBe(field)
  expect(screen.queryByText('Cancel')).toBeNull()
  expect(screen.getByText('Looking for ins')).toBeTruthy()
})

test('on iOS only the top bar of the same screen is searched from', () => {
  jest.mocked(isIOS).mockReturnValue(true)
  render(
    <GlobalNavigationPropsComponentIdContext value="Companies">
      <Companies />
    </GlobalNavigationPropsComponentIdContext>,
  )
  expect(screen.queryByRole('searchbox')).toBeNull()
  act(() => {
    emit('searchTextChanged', {componentId: 'Companies', text: 'ins'})
    emit('searchTextChanged', {componentId: 'GarageScreen', text: 'truck'})
  })
  expect(screen.getByText('Looking for ins')).toBeTruthy()
})

import {render, screen} from '@testing-library/react'
import {Provider} from 'react-redux'
import {createStore} from 'redux'

import {rootReducer} from '@/state/rootReducer'

import {ApiNoticeBannerCard} from './ApiNoticeBannerCard'

test.each([
  {name: 'over a screen', link: '/news', onPress() {}, buttons: ['DISMISS', 'MORE INFO']},
  {name: 'in the help centre', link: '/news', onPress: undefined, buttons: ['MORE INFO']},
  {name: 'without a page of its own', link: undefined, onPress() {}, buttons: ['DISMISS']},
])('a notice $name has the buttons $buttons', ({link, onPress, buttons}) => {
  const notice = {id: 'n', updated_at: '2024-03-13T20:00:00.000Z', link}
  render(
    <Provider store={createStore(rootReducer)}>
      <ApiNoticeBannerCard notice={notice} onPress={onPress} />
    </Provider>,
  )
  expect(screen.getAllByRole('button').map(({textContent}) => textContent)).toEqual(buttons)
})

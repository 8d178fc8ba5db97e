import {maxBy} from 'es-toolkit'
import type {SagaIterator} from 'redux-saga'
import {call} from 'redux-saga/effects'
import {createSelector} from 'reselect'

import {keepOverlay} from '@/navigation/commands/keepOverlay'
import {type OpenedComponent, screen} from '@/navigation/rootLayout'
import {selectBannerToShow} from '@/state/banners/selectors'
import type {RootState} from '@/state/rootReducer'
import {takeLatestValueChange} from '@/state/valueChanges'

/** Shows notices about the service and banners over the current screen, one at a time. */
export function* bannerOverlaySagas(): SagaIterator<void> {
  yield takeLatestValueChange(selectInFront, isSame, function* (overlay): SagaIterator<void> {
    if (overlay) yield call(keepOverlay, overlay)
  })
}

const isSame = (one: OpenedComponent | undefined, other: OpenedComponent | undefined) =>
  one?.component.id === other?.component.id

/** The one to show: the newest, and notices before banners, because they may explain other problems. */
export const selectInFront = createSelector(
  [({apiNotices}: RootState) => apiNotices.shown, selectBannerToShow],
  (notices, messageId): OpenedComponent | undefined => {
    const notice = maxBy(Object.values(notices), ({updated_at}) =>
      updated_at ? Date.parse(updated_at) : 0,
    )
    if (notice) return screen('ApiNoticeBannerOverlay', {notice}, undefined, notice.id)
    return messageId === undefined
      ? undefined
      : screen('BannerOverlay', {messageId}, undefined, messageId)
  },
)

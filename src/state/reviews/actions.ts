import {type Read, record, text} from '../readers'
import {createPlainAction} from '../requests/actions'
import {changing} from '../requests/change'
import {lostAnswerCheck} from '../requests/lostAnswer'

/** Whether the user may be asked how they like the application. */
const ReviewStatus = record({
  /** "eligible": ask them; "review": open the store's prompt at once. Nothing happens without it. */
  state: text<'eligible' | 'review' | 'ineligible'>,
})
export type ReviewStatus = Read<typeof ReviewStatus>

export const GET_ACCOUNT_REVIEW_STATUS = 'reviews/GET_ACCOUNT_REVIEW_STATUS'
export const getAccountReviewStatus = createPlainAction(GET_ACCOUNT_REVIEW_STATUS, () => ({
  request: {url: '/useraccounts/reviews', answer: ReviewStatus},
}))

interface ReviewResponse {
  response: 'reviewed' | 'declined' | 'feedback_provided' | 'ignored'
  content?: string
}

export const SUBMIT_RESPONSE = 'reviews/SUBMIT_RESPONSE'
export const submitResponse = createPlainAction(
  SUBMIT_RESPONSE,
  (response: ReviewResponse) => ({
    request: {url: '/useraccounts/reviews', method: 'POST', data: response},
  }),
  () =>
    changing([], {
      records: [],
      // The user is not asked again.
      whenUnanswered: lostAnswerCheck({
        read: getAccountReviewStatus,
        find: ({reading}) => reading?.data.state === 'ineligible' || null,
      }),
    }),
)

/** The user was sent to the store. */
export const submitReviewed = () => submitResponse({response: 'reviewed'})
/** The user did not want to be asked. */
export const submitDeclined = () => submitResponse({response: 'declined'})
export const submitFeedback = (content?: string) =>
  submitResponse({response: 'feedback_provided', content})
/** The user closed the feedback form. */
export const submitIgnored = () => submitResponse({response: 'ignored'})

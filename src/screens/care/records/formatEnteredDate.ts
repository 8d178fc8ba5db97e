import {formatDate} from '@/platform/dates/dates'

/** Empty for a date that was not entered. */
export const formatEnteredDate = (date: string | undefined) => date && formatDate(date, 'date')

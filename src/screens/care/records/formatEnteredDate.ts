import {formatDate} from '@/platform/dates/dates'

/** Nothing for a date that nobody has entered. */
export const formatEnteredDate = (date: string | undefined) => date && formatDate(date, 'date')

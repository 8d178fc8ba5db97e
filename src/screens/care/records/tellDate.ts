import {formatDate} from '@/platform/dates/dates'

/** Nothing for a date that nobody has entered. */
export const tellDate = (date: string | undefined) => date && formatDate(date, 'date')

/*
 * Reduces a screen's title, whether plain or in two parts, to one string.
 */
import type {ScreenOptions, TitleText} from './host.types'

/** A title as one text. */
export const titleWords = (text: TitleText): string =>
  typeof text === 'string' ? text : `${text.name} ${text.ending}`

/**
 * An empty string as the title falls back to `name` too.
 */
export const screenName = ({name, topBar}: ScreenOptions): string | undefined =>
  topBar?.title?.text ? titleWords(topBar.title.text) : name

import type {ScreenOptions, TitleText} from './host.types'

/** A title in one piece. */
export const titleWords = (text: TitleText): string =>
  typeof text === 'string' ? text : `${text.name} ${text.ending}`

/** What a screen is called, if its top bar has words for it. */
export const screenName = ({topBar}: ScreenOptions): string | undefined =>
  topBar?.title?.text && titleWords(topBar.title.text)

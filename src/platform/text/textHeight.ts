import {useWindowDimensions} from 'react-native'

import {MAX_FONT_SCALE} from './PlatformText'

/** The height of something with text in it, in points. With the system's text size the lines grow, but not the room
 * around them. */
export interface TextHeight {
  lines: number
  room: number
}

/** How much larger than designed text is drawn. */
export const useTextScale = () => Math.min(useWindowDimensions().fontScale, MAX_FONT_SCALE)

export const heightAt = (textScale: number, {lines, room}: TextHeight) => lines * textScale + room

export const useTextHeight = (height: TextHeight) => heightAt(useTextScale(), height)

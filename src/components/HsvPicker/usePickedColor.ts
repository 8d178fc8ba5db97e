import {useEffect, useRef} from 'react'
import {type SharedValue, useDerivedValue, useSharedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {type HsvColor, hexToHsv, hsvToHex} from './hsvColor'

/** What a colour picker changes. */
export interface PickedColor {
  /** Follows the picker without a render. */
  hsv: SharedValue<HsvColor>
  /** Read it when the user saves. What he has not changed is exactly as it was. */
  readHex: () => string
}

/** The colour for a picker. Until the user changes it, it follows the given one; then the screen has unsaved
 * changes. */
export function usePickedColor(color: string): PickedColor {
  const hsv = useSharedValue(hexToHsv(color))
  const begun = useRef(color)
  // The same colour can have other HSV values.
  const isPicked = () => hsvToHex(hsv.get()) !== hsvToHex(hexToHsv(begun.current))
  const begunHex = hsvToHex(hexToHsv(color))
  useUnsavedChanges(useSharedState(useDerivedValue(() => hsvToHex(hsv.get()) !== begunHex)))
  const follow = useLatestCallback(() => {
    if (!isPicked()) hsv.set(hexToHsv(color))
    begun.current = color
  })
  useEffect(() => follow(), [color, follow])
  return {hsv, readHex: () => (isPicked() ? hsvToHex(hsv.get()) : color)}
}

import {useEffect, useRef, useState} from 'react'
import {makeMutable, type SharedValue, useDerivedValue} from 'react-native-reanimated'

import {useSharedState} from '@/components/Motion/useSharedState'
import {useUnsavedChanges} from '@/navigation/host/unsavedChanges'
import {useKept} from '@/navigation/host/useKept'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'

import {type HsvColor, hexToHsv, hsvToHex} from './hsvColor'

/** What a colour picker changes. */
export interface PickedColor {
  /** Follows the picker without a render. */
  hsv: SharedValue<HsvColor>
  /** The given colour that it took on last. */
  followed: HsvColor
  /** Read it when the user saves. What he has not changed is exactly as it was. */
  readHex: () => string
}

/** The colour for a picker. Until the user changes it, it follows the given one; then the screen has unsaved
 * changes. The colours of one screen need different names. */
export function usePickedColor(color: string, name = 'colour'): PickedColor {
  const hsv = useKept(name, () => makeMutable(hexToHsv(color)))
  // Compared as text: the same colour can have other HSV values.
  const given = hsvToHex(hexToHsv(color))
  const [followed, setFollowed] = useState(() => hexToHsv(color))
  useUnsavedChanges(useSharedState(useDerivedValue(() => hsvToHex(hsv.get()) !== given)))
  const lastGiven = useRef(given)
  const follow = useLatestCallback(() => {
    if (hsvToHex(hsv.get()) === lastGiven.current && given !== lastGiven.current) {
      hsv.set(hexToHsv(color))
      setFollowed(hexToHsv(color))
    }
    lastGiven.current = given
  })
  useEffect(() => follow(), [color, follow])
  return {
    hsv,
    followed,
    readHex() {
      const picked = hsvToHex(hsv.get())
      return picked === given ? color : picked
    },
  }
}

import {useEffect, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'

import {isIOS} from '@/platform/device/operatingSystem'
import {location} from '@/platform/location/location'
import type {PhonePosition} from '@/platform/location/location.types'
import {nullIfItFails} from '@/platform/logger/nullIfItFails'

import {averageHeading} from './averageHeading'

/** Android's compass is noisy and has to be averaged; iOS smooths its own. */
const SAMPLES = isIOS() ? 1 : 5

/** The phone's position, as far as the user has given permission. Never asks for it. */
export function usePhoneLocation() {
  const [position, setPosition] = useState<PhonePosition | null>(null)
  const [isExact, setIsExact] = useState(false)
  const [hasHeading, setHasHeading] = useState(false)
  const animatedHeading = useSharedValue(0)
  const headings = useRef<readonly number[]>([])

  useEffect(() => {
    let stops: (() => void)[] | null = []

    async function follow() {
      const permission = await nullIfItFails(location.readPermission)
      if (!stops || permission?.status !== 'granted') return
      setIsExact(permission.accuracy === 'fine')
      stops.push(location.watchPosition(setPosition), location.watchHeading(turn))
      const lastKnown = await nullIfItFails(location.readLastKnownPosition)
      if (stops) setPosition(current => current ?? lastKnown)
    }

    function turn(heading: number | null) {
      setHasHeading(heading !== null)
      if (heading === null) return
      headings.current = [heading, ...headings.current].slice(0, SAMPLES)
      animatedHeading.set(averageHeading(headings.current))
    }

    void follow()
    return () => {
      for (const stop of stops ?? []) stop()
      stops = null
    }
  }, [animatedHeading])

  return {position, isExact, hasHeading, animatedHeading}
}

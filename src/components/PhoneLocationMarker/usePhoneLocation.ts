import {useEffect, useRef, useState} from 'react'
import {useSharedValue} from 'react-native-reanimated'

import {useOnReturn} from '@/platform/appState/useOnReturn'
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
  const [visit, setVisit] = useState(0)
  // The permission may have been for one visit only, or the user comes from the phone's settings.
  useOnReturn(() => setVisit(last => last + 1))

  useEffect(() => {
    let stops: (() => void)[] | null = []

    async function follow() {
      const permission = await nullIfItFails(location.readPermission)
      if (!stops) return
      if (permission?.status !== 'granted') return setPosition(null)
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
  }, [animatedHeading, visit])

  return {position, isExact, hasHeading, animatedHeading}
}

import {delay} from 'es-toolkit'
import {useEffect, useRef, useState} from 'react'

import type {Coordinate} from '@/components/Map/map.types'
import {placeSearch} from '@/platform/placeSearch/placeSearch'
import type {FoundPlace} from '@/platform/placeSearch/placeSearch.types'

/** Between two keys that are typed one after the other. */
const PAUSE = 200

/** Null while nothing is known. */
export type Findings = readonly FoundPlace[] | 'failed' | null

/** Finds places for what is typed so far, and the position of the one that is picked. */
export function usePlaceSearch(onFind: (position: Coordinate) => void) {
  const [typed, setTyped] = useState('')
  const [findings, setFindings] = useState<Findings>(null)
  const [attempt, setAttempt] = useState(0)
  const picked = useRef<FoundPlace>(null)

  const text = typed.trim()
  useEffect(() => {
    const stopper = new AbortController()
    const {signal} = stopper
    const find = async () => {
      await delay(PAUSE, {signal})
      return placeSearch.find(text, signal)
    }
    if (text) {
      find().then(
        places => signal.aborted || setFindings(places),
        () => signal.aborted || setFindings('failed'),
      )
    }
    return () => {
      stopper.abort()
      picked.current = null
    }
  }, [text, attempt])

  const pick = (place: FoundPlace) => {
    picked.current = place
    setFindings(null)
    const isWanted = () => picked.current === place
    placeSearch.locate(place).then(
      position => isWanted() && onFind(position),
      () => isWanted() && setFindings('failed'),
    )
  }

  const type = (next: string) => {
    setTyped(next)
    // Until there is an answer, that to the text before is good enough.
    if (!next.trim()) setFindings(null)
  }

  return {typed, type, findings, pick, retry: () => setAttempt(count => count + 1)}
}

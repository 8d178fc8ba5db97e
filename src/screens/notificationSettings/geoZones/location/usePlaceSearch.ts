import {delay} from 'es-toolkit'
import {useEffect, useRef, useState} from 'react'

import type {Coordinate} from '@/components/Map/map.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
import {placeSearch} from '@/platform/placeSearch/placeSearch'
import type {FoundPlace} from '@/platform/placeSearch/placeSearch.types'

/** In milliseconds: the pause between two typed keys. */
const PAUSE = 200

/** Null while there is no result. */
export type Findings = readonly FoundPlace[] | 'failed' | null

/** Searches for places while the user types, and finds the position of the selected one. */
export function usePlaceSearch(onFind: (position: Coordinate) => void) {
  const [typed, setTyped] = useState('')
  const [findings, setFindings] = useState<Findings>(null)
  const [attempt, setAttempt] = useState(0)
  const picked = useRef<FoundPlace>(null)
  /** What to do with the awaited answer: list the places, or select the first one. */
  const awaited = useRef<'all' | 'first'>(null)

  const pick = (place: FoundPlace) => {
    picked.current = place
    setFindings(null)
    const isWanted = () => picked.current === place
    placeSearch.locate(place).then(
      position => isWanted() && onFind(position),
      () => isWanted() && setFindings('failed'),
    )
  }

  const receive = useLatestCallback((next: Findings) => {
    const isFirstWanted = awaited.current === 'first'
    awaited.current = null
    setFindings(next)
    if (isFirstWanted && Array.isArray(next) && next[0]) pick(next[0])
  })

  const text = typed.trim()
  useEffect(() => {
    const stopper = new AbortController()
    const {signal} = stopper
    const find = async () => {
      await delay(PAUSE, {signal})
      return placeSearch.find(text, signal)
    }
    if (text) {
      awaited.current = 'all'
      find().then(
        places => signal.aborted || receive(places),
        () => signal.aborted || receive('failed'),
      )
    }
    return () => {
      stopper.abort()
      picked.current = null
      awaited.current = null
    }
  }, [text, attempt, receive])

  /** For a user who submits before the list is there. The list may still belong to an earlier text. */
  const pickFirst = () => {
    if (awaited.current) {
      awaited.current = 'first'
      setFindings(null)
    } else if (Array.isArray(findings) && findings[0]) pick(findings[0])
  }

  const retry = () => {
    setFindings(null)
    setAttempt(count => count + 1)
  }

  const type = (next: string) => {
    setTyped(next)
    // The results for the previous text stay until the next answer.
    if (!next.trim()) setFindings(null)
  }

  return {typed, type, findings, pick, pickFirst, retry}
}

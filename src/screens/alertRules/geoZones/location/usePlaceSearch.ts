import {delay} from 'es-toolkit'
import {useEffect, useRef, useState} from 'react'
import type {Coordinate} from '@/components/Map/map.types'
import {useLatestCallback} from '@/platform/latestCallback/useLatestCallback'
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
  /** What the answer that is under way is for: to choose from it, or to go to its first place. */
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

  /** For the user who does not wait for the list. What is shown may belong to the text before. */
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
    // Until there is an answer, that to the text before is good enough.
    if (!next.trim()) setFindings(null)
  }

  return {typed, type, findings, pick, pickFirst, retry}
}

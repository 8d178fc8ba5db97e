import {useState} from 'react'

/** A page has one window: nothing has to outlive it. */
export const useKept = <Value>(_name: string, make: () => Value): Value => useState(make)[0]

export const useKeptState = <Value>(_name: string, begin: () => Value) => useState(begin)

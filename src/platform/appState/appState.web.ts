import type {AppState} from './appState.types'

const current = () => (document.visibilityState === 'hidden' ? 'background' : 'active')

export const appState: AppState = {
  current,
  onChange(listener) {
    const report = () => listener(current())
    document.addEventListener('visibilitychange', report)
    return () => document.removeEventListener('visibilitychange', report)
  },
}

import {Component, createElement, type ReactNode} from 'react'

import {applyCompositionDisplayName, type Wrapper} from '@/navigation/wrappers/createWrapper'
import {Logger} from '@/platform/logger/Logger'

import {createRestartAlert} from '../restart'

/** One alert for all screens that fail until the user has answered it. */
const restartAlert = createRestartAlert()

/** Catches errors while a screen renders, and restarts the application: a screen drawn by half can leave the
 * user without a way on. */
export class ErrorBoundary extends Component<{children: ReactNode}, {hasError: boolean}> {
  static getDerivedStateFromError = () => ({hasError: true})

  state = {hasError: false}
  private hasTriedAgain = false

  componentDidCatch(failure: unknown) {
    Logger.error(failure)
    const isShownForAnotherScreen = !restartAlert.show(failure)
    if (isShownForAnotherScreen && !this.hasTriedAgain) {
      this.hasTriedAgain = true
      this.setState({hasError: false})
    }
  }

  render() {
    return this.state.hasError ? null : this.props.children
  }
}

export const withErrorBoundary: Wrapper = component =>
  applyCompositionDisplayName(
    'ErrorBoundaryContainer',
    props => <ErrorBoundary>{createElement(component, props)}</ErrorBoundary>,
    component,
  )

import type {Callable, Engine} from './Engine'

interface Shown {
  title: string
  /** Presses the button that stands for going on. */
  answer(): void
}

/** The phone's own alerts. */
export function createAlerts(main: Engine, report: (trouble: string) => void) {
  let shown: Shown[] = []
  const close = (alert: Shown) => {
    shown = shown.filter(other => other !== alert)
  }
  const show = (title: string, answer: Callable) => {
    const alert: Shown = {
      title,
      answer() {
        close(alert)
        answer()
      },
    }
    shown.push(alert)
  }
  return {
    shown: () => shown,
    modules: {
      AlertManager: {
        alertWithArgs: ({title, buttons}: {title: string; buttons: object[]}, callback: Callable) =>
          show(title, () => callback(buttons.length - 1, '')),
      },
      DialogManagerAndroid: {
        getConstants: () => main.copy({buttonClicked: 'clicked', buttonPositive: -1}),
        showAlert({title}: {title: string}, _fail: Callable, callback: Callable) {
          for (const alert of shown) {
            report(`The alert "${alert.title}" was dropped for "${title}".`)
            close(alert)
          }
          show(title, () => callback('clicked', -1))
        },
      },
    },
  }
}

export type Alerts = ReturnType<typeof createAlerts>

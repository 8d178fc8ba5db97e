import type {Theme} from '@/themes/themes'

/** Events in the far future and skipped ones have no colour, nor has a status that this version does not know. */
export function getStatusColor(status: string | undefined, theme: Theme): string | undefined {
  switch (status) {
    case 'completed':
      return theme['generic/green']
    case 'upcoming':
      return theme['generic/amber']
    case 'overdue':
      return theme['generic/red']
  }
}

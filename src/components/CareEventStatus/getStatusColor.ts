import type {Theme} from '@/themes/themes'

/** What is still far away, or was skipped, has no colour of its own. Neither has a status that only a newer
 * service knows. */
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

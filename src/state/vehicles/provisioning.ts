/*
 * Checks a step of unknown type against a fixed list, so undefined or an unlisted value gives
 * false.
 */
import type {ProvisioningStep} from './vehicleDocument'

const IN_PROGRESS_STEPS: readonly unknown[] = [
  'INITIAL',
  'PREPARATION',
  'INSTALLATION',
  'DRIVE',
  'DRIVE_PENDING',
  'WAITING15',
  'WAITING24',
  'HELP',
  'SUCCESS',
] satisfies ProvisioningStep[]

export const includesInProgressProvisioningStep = (step: unknown) =>
  IN_PROGRESS_STEPS.includes(step)

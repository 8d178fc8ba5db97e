import type {Stops} from '../Stop'

export const account = {
  AccountDeletionInputConfirmationScreen: {},
  AccountScreen: {},
  AdvancedSupportScreen: {},
  BugReportingBottomCardSheetOverlay: {},
  DeleteAccountScreen: {},
  HelpCenterScreen: {isModal: true},
  JotFormScreen: {isModal: true, inputs: () => ({formPath: 'feedback'}), closedBy: 'Dismiss'},
  MakerOAuthRequestOverlay: {},
  MyQuorvelAccountScreen: {isModal: true, closedBy: 'Dismiss'},
  PasswordScreen: {},
  ThemeScreen: {},
  UnitsScreen: {},
  WhatsNewOverlay: {},
  WhatsNewScreen: {},
} satisfies Partial<Stops>

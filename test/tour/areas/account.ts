import type {Stops} from '../Stop'

export const account = {
  AccountDeletionInputConfirmationScreen: {isModal: true},
  AccountScreen: {over: 'HelpCenterScreen'},
  AdvancedSupportScreen: {isModal: true},
  BugReportingBottomCardSheetOverlay: {},
  DeleteAccountScreen: {isModal: true},
  HelpCenterScreen: {isModal: true},
  JotFormScreen: {isModal: true, inputs: () => ({formPath: 'feedback'}), closedBy: 'Dismiss'},
  // Comes by itself when an integration asks for access.
  MakerOAuthRequestOverlay: [],
  MyQuorvelAccountScreen: {isModal: true, closedBy: 'Dismiss'},
  PasswordScreen: {over: 'HelpCenterScreen'},
  ThemeScreen: {over: 'HelpCenterScreen'},
  UnitsScreen: {over: 'HelpCenterScreen'},
  WhatsNewOverlay: {},
  WhatsNewScreen: {over: 'HelpCenterScreen'},
} satisfies Partial<Stops>

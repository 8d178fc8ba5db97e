import type {Stops} from '../Stop'

export const account = {
  AccountDeletionInputConfirmationScreen: {},
  AccountScreen: {},
  AdvancedSupportScreen: {},
  BugReportingBottomCardSheetOverlay: {},
  DeleteAccountScreen: {},
  HelpCenterScreen: {isModal: true},
  JotFormScreen: {},
  MakerOAuthRequestOverlay: {},
  MyQuorvelAccountScreen: {isModal: true},
  PasswordScreen: {},
  ThemeScreen: {},
  UnitsScreen: {},
  WhatsNewOverlay: {},
  WhatsNewScreen: {},
} satisfies Partial<Stops>

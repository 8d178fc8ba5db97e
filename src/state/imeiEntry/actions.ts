import {createPlainAction} from '../requests/actions'

export const IMEI_ENTRY_METHODS = {BARCODE_SCANNER: 'barcodeScanner', KEYED_IN: 'keyedIn'} as const
export type ImeiEntryMethod = (typeof IMEI_ENTRY_METHODS)[keyof typeof IMEI_ENTRY_METHODS]

export const SET_IMEI_ENTRY_METHOD = 'imeiEntry/SET_IMEI_ENTRY_METHOD'
export const setImeiEntryMethod = createPlainAction<ImeiEntryMethod>(SET_IMEI_ENTRY_METHOD)

export const SET_PARTIAL_IMEI_MATCH = 'imeiEntry/SET_PARTIAL_IMEI_MATCH'
export const setPartialImeiMatch = createPlainAction<boolean>(SET_PARTIAL_IMEI_MATCH)

import {Asset} from 'expo-asset'
import reader from 'zxing-wasm/reader/zxing_reader.wasm'

/** Browsers without a barcode reader of their own get one. Unless it is told where this application
 * keeps it, it would come from a public server. */
export async function prepareBarcodeReader(): Promise<void> {
  if ('BarcodeDetector' in window) return
  const {prepareZXingModule} = await import('barcode-detector')
  prepareZXingModule({overrides: {locateFile: () => Asset.fromModule(reader).uri}})
}

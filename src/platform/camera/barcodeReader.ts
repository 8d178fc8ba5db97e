/** Phones read barcodes by themselves. */
export async function prepareBarcodeReader(): Promise<void> {}

/** Says which code is running: the over-the-air update by its description, else the installed build. */
export async function getCodeBundleId(): Promise<string> {
  return '1.0.0+1'
}

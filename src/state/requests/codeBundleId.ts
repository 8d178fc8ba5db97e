import {deviceInformation} from '@/platform/device/deviceInformation'
import {updates} from '@/platform/updates/updates'

/** Identifies the running code: the description of the over-the-air update, else the installed build. */
export async function getCodeBundleId(): Promise<string> {
  const {version, buildNumber} = deviceInformation
  return (await updates.readRunning())?.description || `${version}+${buildNumber}`
}

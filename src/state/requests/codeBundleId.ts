import {deviceInformation} from '@/platform/device/deviceInformation'
import {updates} from '@/platform/updates/updates'

/** Says which code is running: the over-the-air update by its description, else the installed build. */
export async function getCodeBundleId(): Promise<string> {
  const {version, buildNumber} = deviceInformation
  return (await updates.readRunning())?.description || `${version}+${buildNumber}`
}

import { version } from '../../package.json'
import { phone } from './phone.ts'

export interface DeviceInfo {
  readPackage(): Promise<{ version: string; build: string }>
  /** Fails where the platform doesn't tell. */
  readPhone(): Promise<{ manufacturer: string; model: string; androidRelease: string }>
  runtimeOsVersion(): string
}

/** Not in the type library yet. */
interface UserAgentData {
  readonly platform: string
  getHighEntropyValues(hints: string[]): Promise<{ model: string; platformVersion: string }>
}

export const deviceInfo: DeviceInfo = {
  readPackage: async () => (phone ? phone.Phone.describe() : { version, build: '1' }),

  async readPhone() {
    if (phone) return phone.Phone.describe()
    const { userAgentData } = navigator as Navigator & { userAgentData?: UserAgentData }
    if (userAgentData?.platform !== 'Android') throw new Error('Not an Android browser')
    const { model, platformVersion } = await userAgentData.getHighEntropyValues(['model', 'platformVersion'])
    return { manufacturer: '', model, androidRelease: platformVersion }
  },

  /** The system named in the browser's own description: "X11; Linux x86_64". */
  runtimeOsVersion: () => /\(([^)]+)\)/.exec(navigator.userAgent)?.[1] ?? 'Unknown',
}

import { toHex } from '#core/hex.ts'
import type { DeviceInfo } from '#platform/device.ts'
import type { SecureStore } from '#platform/secure-store.ts'
import { readSecureValue } from './session/secure-value.ts'

/** What the server knows this installation by, sent with every request. */
export class DeviceDescriptor {
  readonly platform = 'android'

  constructor(
    readonly deviceId: string,
    readonly appVersion: string,
    readonly appBuild: string,
    readonly deviceName: string,
    readonly osText: string,
  ) {}

  static async load(store: SecureStore, device: DeviceInfo): Promise<DeviceDescriptor> {
    const [deviceId, { version, build }, { name, os }] = await Promise.all([
      readDeviceId(store),
      device.readPackage(),
      readPhone(device),
    ])
    return new DeviceDescriptor(deviceId, version, build, name, os)
  }

  get headers(): Record<string, string> {
    return {
      'X-Client-Platform': this.platform,
      'X-App-Version': this.appVersion,
      'X-App-Build': this.appBuild,
      'X-Device-Id': this.deviceId,
      'X-Device-Name': sanitizeHeaderValue(this.deviceName),
      'X-OS-Version': sanitizeHeaderValue(this.osText),
      'User-Agent': `VarneloApp/${this.appVersion} (${this.platform}; ${this.osText})`,
    }
  }
}

export function sanitizeHeaderValue(text: string): string {
  return text.replace(/[^\x20-\x7e]/g, '').trim()
}

async function readDeviceId(store: SecureStore): Promise<string> {
  const stored = await readSecureValue(store, 'vl.device_id')
  if (stored !== null && /^[0-9a-f]{32}$/.test(stored)) return stored
  const made = toHex(crypto.getRandomValues(new Uint8Array(16)))
  // A full disk is no reason not to start: the next one makes another.
  void store.write('vl.device_id', made).catch(() => {})
  return made
}

async function readPhone(device: DeviceInfo): Promise<{ name: string; os: string }> {
  try {
    const { manufacturer, model, androidRelease } = await device.readPhone()
    return { name: `${manufacturer} ${model}`.trim() || 'Android', os: `Android ${androidRelease}` }
  } catch {
    return { name: 'Android', os: device.runtimeOsVersion() }
  }
}

import { expect, test } from 'vitest'
import type { DeviceInfo } from '#platform/device.ts'
import { MemorySecureStore } from '#platform/secure-store.ts'
import { DeviceDescriptor } from './device-descriptor.ts'

const phone: DeviceInfo = {
  readPackage: async () => ({ version: '2.1.0', build: '210' }),
  readPhone: async () => ({ manufacturer: '', model: 'گوشی Pixel 7', androidRelease: '14' }),
  runtimeOsVersion: () => 'Linux; Android 9',
}

test('the device id stays, a malformed one is made anew', async () => {
  const store = new MemorySecureStore()
  const { deviceId } = await DeviceDescriptor.load(store, phone)
  expect(deviceId).toMatch(/^[0-9a-f]{32}$/)
  expect((await DeviceDescriptor.load(store, phone)).deviceId).toBe(deviceId)
  for (const odd of ['A'.repeat(32), 'a'.repeat(31), 'a'.repeat(33)]) {
    store.entries.set('vl.device_id', odd)
    expect((await DeviceDescriptor.load(store, phone)).deviceId).toBe(store.entries.get('vl.device_id'))
    expect(store.entries.get('vl.device_id')).not.toBe(odd)
  }
})

test('headers hold printable ASCII, and a phone that tells nothing has a name', async () => {
  const { headers } = await DeviceDescriptor.load(new MemorySecureStore(), phone)
  expect(headers).toMatchObject({ 'X-Device-Name': 'Pixel 7', 'X-OS-Version': 'Android 14', 'X-App-Build': '210' })
  const silent = { ...phone, readPhone: () => Promise.reject(new Error('no answer')) }
  const unknown = await DeviceDescriptor.load(new MemorySecureStore(), silent)
  expect([unknown.deviceName, unknown.osText]).toEqual(['Android', 'Linux; Android 9'])
})

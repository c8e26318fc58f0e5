/*
 * Pins down how plans are read from incomplete or oddly typed JSON, when they can be bought, how
 * systems are grouped and how memory is written.
 */
import { expect, test } from 'vitest'
import { formatRamSize, formatServerMemory } from './server-sizes.ts'
import { canBuy, osChoiceGroups, VpsPlan } from './vps-plan.ts'

test('a plan is read from whatever the server leaves out', () => {
  // The number 4.9 is cut to 4 and the text '4096' is read as a number, but the text '4.5' gives
  // null. Without a slug the id takes its place.
  expect(VpsPlan.fromJson({ id: 'vp_1', cpu_cores: 4.9, ram_mb: '4096', disk_gb: '4.5' })).toMatchObject({
    slug: 'vp_1',
    cpuCores: 4,
    ramMb: 4096,
    diskGb: null,
    osChoices: [],
  })
})

// Neither the flag nor a price is enough alone.
test.each([
  [{ purchasable: true }, false],
  [{ price: { amount: '1' } }, false],
  [{ purchasable: true, price: { amount: '1' } }, true],
])('with %j it can be bought: %s', (json, expected) => {
  expect(canBuy(VpsPlan.fromJson(json))).toBe(expected)
})

test('systems stand under their families, which are named by their keys where the server has no label', () => {
  const system = (code: string, family: string) => ({ code, label: code, family })
  // 'windows' is second among the families but there is one label, so its key is shown. The system
  // without a code is dropped.
  const plan = VpsPlan.fromJson({
    os_families: ['linux', 'windows'],
    os_family_labels: ['لینوکس'],
    os_choices: [system('win', 'windows'), system('deb', 'linux'), system('', 'linux'), system('ubu', 'linux')],
  })
  // Windows comes first because the choices name it first, though os_families starts with linux.
  expect(osChoiceGroups(plan).map(({ label, choices }) => [label, choices.map(({ code }) => code)])).toEqual([
    ['windows', ['win']],
    ['لینوکس', ['deb', 'ubu']],
  ])
})

test.each([
  [1000, '1000 MB', '1000 مگابایت'],
  [1024, '1 GB', '1 گیگابایت'],
  [1536, '1.5 GB', '1536 مگابایت'],
])('%i megabytes of memory are %s in the store and %s on the page of the server', (size, inStore, onPage) => {
  // 1536 / 1024 is 1.5, which the store shows; the remainder of 512 keeps the server's page in
  // megabytes.
  expect([formatRamSize(size), formatServerMemory(size)]).toEqual([inStore, onPage])
})

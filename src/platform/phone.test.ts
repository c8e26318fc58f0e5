import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const javaFolder = 'android/app/src/main/java/app/varnelo/mobile'

const javaPlugins = readdirSync(javaFolder).flatMap((file) => {
  const java = readFileSync(`${javaFolder}/${file}`, 'utf8')
  const [, plugin] = /@CapacitorPlugin\(\s*name = "(\w+)"/.exec(java) ?? []
  const methods = [...java.matchAll(/@PluginMethod\s+public void (\w+)/g)].map(([, name]) => name!)
  return plugin ? [[plugin, methods.sort()] as const] : []
})

const calledPlugins = new Map(
  [...readFileSync('src/platform/phone.ts', 'utf8').matchAll(/^ {2}readonly (\w+): \{(.*?)^ {2}\}/gms)].map(
    ([, plugin, members]) => {
      const methods = [...members!.matchAll(/^ {4}(\w+)\(/gm)].map(([, name]) => name!)
      return [plugin!, methods.filter((name) => name !== 'addListener').sort()]
    },
  ),
)

test.each(javaPlugins)('what the page calls in the plugin %s is what its Java file offers', (plugin, methods) => {
  expect(calledPlugins.get(plugin)).toEqual(methods)
})

test('every plugin of our own is handed to Capacitor', () => {
  const activity = readFileSync(`${javaFolder}/MainActivity.java`, 'utf8')
  const registered = [...activity.matchAll(/registerPlugin\((\w+)Plugin\.class\)/g)].map(([, name]) => name!)
  expect(registered.sort()).toEqual(javaPlugins.map(([plugin]) => plugin).sort())
})

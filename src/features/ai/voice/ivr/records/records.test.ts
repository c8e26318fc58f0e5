/*
 * Feeds small JSON literals through the readers of projects, renders and tool settings, and
 * compares the records and choices that come out. No server is called and nothing is drawn. The
 * cases mostly pin down what happens with missing, odd or blank values, and in which order choices
 * fall back. Two helpers of the neighbouring screens, for the music mode and the next department
 * key, are checked here too because they work on the same records.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { chooseMusicMode } from '../sound/choose-music-mode.ts'
import { nextDepartmentKey } from '../start/next-department-key.ts'
import { exportSystem, IvrProject, musicSettings } from './ivr-project.ts'
import { filesByMessage, IvrRender } from './ivr-render.ts'
import {
  departmentsOf,
  IvrToolConfig,
  newProjectDraft,
  pickStyle,
  recommendedTracks,
  starterKinds,
} from './ivr-tool-config.ts'

/**
 * `fromTool` reads nothing but the `ivr` section, so an empty map here gives a config made wholly
 * of fallbacks.
 */
const configOf = (ivr: JsonMap) => IvrToolConfig.fromTool({ raw: { ivr } })

test('a project that says little of itself has usual values, and odd ones stand for none', () => {
  // Three entries give two messages: 'x' is no map and is dropped, while `enabled: null` counts as
  // on, since only a literal `false` turns a message off. The 1 under `export` is no map either,
  // so the system falls back to 'general'.
  const bare = IvrProject.fromJson({ messages: [{ enabled: null }, 'x', { enabled: false }], settings: { export: 1 } })
  expect(bare).toMatchObject({
    lockVersion: 1,
    speed: 1,
    businessType: 'private_company',
    tone: 'formal',
    voiceId: null,
  })
  expect(bare.messages.map(({ enabled }) => enabled)).toEqual([true, false])
  expect([musicSettings(bare), exportSystem(bare)]).toEqual([{ mode: 'none' }, 'general'])
  // A speed that is missing becomes 1, but one that is there and cannot be read becomes 0.
  expect([{ speed: '1.1' }, { speed: 'fast' }].map((json) => IvrProject.fromJson(json).speed)).toEqual([1.1, 0])
  expect(IvrRender.fromJson({})).toMatchObject({ version: 1, packageUrl: null })
})

test('texts are trimmed when they are stored, but scripts stay as typed; blank departments are left out', () => {
  // The second department is blank only after trimming, so trimming has to come before the filter.
  // The third has a key and no name, which is enough to keep it.
  const departments = [{ name: ' فروش ', key: '1 ' }, { name: ' ', key: '' }, { key: '3' }]
  const project = IvrProject.fromJson({
    business_name: ' آریا ',
    details: { operator_key: 0, departments },
    messages: [{ kind: 'menu', script: ' فروش،\n' }],
  })
  // The number 0 is read as text; saving calls `trim` on it, which a number does not have.
  expect(project.details.operator_key).toBe('0')
  // Voice and style are null here, so their keys are left out rather than sent as null.
  expect(IvrProject.toSaveJson(project)).toEqual({
    lock_version: 1,
    name: '',
    business_name: 'آریا',
    business_type: 'private_company',
    tone: 'formal',
    speed: 1,
    settings: {},
    details: {
      ...{ days: '', open: '', close: '', holiday: '', return: '', website: '', promo: '', operator_key: '0' },
      departments: [
        { name: 'فروش', key: '1' },
        { name: '', key: '3' },
      ],
    },
    messages: [{ id: null, kind: 'menu', title: '', script: ' فروش،\n', enabled: true }],
  })
})

test('a new project begins with what the tool says, which may be nothing', () => {
  const config = configOf({ mix: { music_gain_db: { default: '-14', min: -30, max: 0 } }, default_voice: 'sara' })
  expect([config.gainRange, config.maxMessages, config.maxDepartments, config.uploadMaxMb]).toEqual([
    { default: -14, min: -30, max: 0 },
    12,
    12,
    20,
  ])
  const draft = newProjectDraft(config)
  expect(draft).toMatchObject({ voiceId: 'sara', style: 'formal', details: { open: '08:00', close: '17:00' } })
  // Without a gain range in the config the draft takes -12; with one it takes the range's default,
  // here -14, sent as text and read as a number.
  expect([draft.settings.mix, newProjectDraft(configOf({})).settings.mix]).toEqual([
    { music_gain_db: -14 },
    { music_gain_db: -12 },
  ])
  expect(starterKinds(config, 'menu')).toEqual(['welcome'])
})

test('departments of the business type stand there until the user has their own, also none', () => {
  const config = configOf({ businesses: [{ key: 'shop', departments: [{ name: 'سفارش', key: 1 }] }] })
  const shown = (details: JsonMap) => departmentsOf(config, IvrProject.fromJson({ business_type: 'shop', details }))
  // An empty list is still the user's own choice. Only missing departments fall through to those
  // of the business type.
  expect([shown({}), shown({ departments: [] })]).toEqual([[{ name: 'سفارش', key: '1' }], []])
})

// The next key is one above the highest, so the gap in 1, 3 is not filled with 2. Spaces around a
// key do not matter: '4 ' still leads to 5.
test.each([
  [['1', '2', '3'], '4'],
  [['1', '3'], '4'],
  [['3', '4 '], '5'],
  [[], '1'],
])('after departments %j comes %s', (keys, next) => {
  expect(nextDepartmentKey(keys.map((key) => ({ name: '', key })))).toBe(next)
})

test('a voice gets a style that it has; one that lists none has them all', () => {
  const config = configOf({
    styles: [{ key: 'calm' }, { key: 'formal' }, { key: 'news' }],
    voices: [{ id: 'sara', styles: ['news', 'calm'] }, { id: 'omid', styles: ['formal', 'calm'] }, { id: 'plain' }],
  })
  // All three ask for 'news'. The voice 'omid' lacks it and gets the default style, which is
  // 'formal' because the config names none.
  const styles = ['sara', 'omid', 'plain'].map((voice) => pickStyle(config, voice, 'news'))
  expect(styles).toEqual(['news', 'formal', 'news'])
})

test('music is recommended by the server, by the track and by the business, of the last two kinds four tracks', () => {
  const track = (key: string, suits: string[], category = 'calm') => ({ key, suits, category })
  const config = configOf({
    businesses: [{ key: 'shop', music: ['bright'] }],
    music: [
      track('a', []),
      track('b', ['shop']),
      track('c', [], 'bright'),
      ...['d', 'e', 'f'].map((key) => track(key, ['shop'])),
    ],
  })
  // 'z' comes from the server and does not count towards the four. Of the tracks, 'a' suits
  // nothing, 'c' gets in by its category, and 'f' would be the fifth, so it is cut off.
  const project = IvrProject.fromJson({ business_type: 'shop', recommended_music: ['z'] })
  expect([...recommendedTracks(config, project)]).toEqual(['z', 'b', 'c', 'd', 'e'])
})

test('"none" drops the music, the library begins with what suits, and an upload stays while it is chosen', () => {
  const choose = (mode: string, music: JsonMap, recommended_music: string[] = []) =>
    chooseMusicMode(mode, configOf({}), IvrProject.fromJson({ settings: { music }, recommended_music }))
  const upload = { mode: 'none', upload_id: 'u1', track: 'a' }
  expect([choose('none', upload), choose('upload', upload)]).toEqual([{ mode: 'none' }, { ...upload, mode: 'upload' }])
  // The track already in the settings wins, then the first recommended one, then null.
  expect([choose('library', upload), choose('library', {}, ['b']), choose('library', {})]).toEqual(
    ['a', 'b', null].map((track) => ({ mode: 'library', track })),
  )
})

test('the files of a message stand together, also where another message has the same title', () => {
  const names = ['mp3/01-welcome.mp3', 'wav/01-welcome.wav', 'mp3/02-welcome.mp3', 'wav/02-welcome.wav']
  // Both messages share a title, so only the names without folder and ending, '01-welcome' and
  // '02-welcome', keep them apart.
  const render = IvrRender.fromJson({ files: names.map((name) => ({ name, title: 'خوش‌آمدگویی' })) })
  const together = filesByMessage(render).map((files) => files.map(({ name }) => name))
  expect(together).toEqual([names.slice(0, 2), names.slice(2)])
})

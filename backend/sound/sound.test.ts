/*
 * Checks the sound functions by what can be measured in their results: speech, MP3, resampling and
 * mixing by length and loudness, telephone samples and WAV headers by exact numbers. Speech and
 * MP3 run through the real worker, so those tests wait for the voice program and the codecs.
 * `tone` supplies input whose pitch and loudness are known beforehand.
 */
import { expect, test } from 'vitest'
import { mp3File, readMp3 } from './mp3-file.ts'
import { atRate, joined, lengthMs, overMusic, peakOf, type Sound, silence } from './sound.ts'
import { speak } from './speak.ts'
import { telephoneFile, toALaw, toMuLaw } from './telephone.ts'
import { wavFile } from './wav-file.ts'

const tone = (hertz: number, seconds: number, rate = 22_050): Sound => ({
  samples: Int16Array.from({ length: seconds * rate }, (_, at) => 20_000 * Math.sin((2 * Math.PI * hertz * at) / rate)),
  rate,
})

/** How loud it is on the whole, from 0 to 1. */
const levelOf = ({ samples }: Sound) =>
  Math.sqrt(samples.reduce((sum, sample) => sum + sample ** 2, 0) / samples.length) / 32_768

test('speech is heard in both languages, faster and in other voices; a text that looks like an option is read', async () => {
  const text = 'سلام، به وارنلو خوش آمدید. سفارش شما آماده است.'
  const usual = await speak(text)
  const fast = await speak(text, { speed: 1.5 })
  const other = await speak(text, { voice: 'fa+f3', pitch: 70 })
  const english = await speak('--version', { voice: 'en-us' })
  for (const sound of [usual, fast, other, english]) {
    expect(levelOf(sound)).toBeGreaterThan(0.03)
    expect(lengthMs(sound)).toBeGreaterThan(500)
  }
  // At 1.5 the pace goes from 175 to 263 words a minute, about two thirds of the time; 0.8 leaves
  // some room.
  expect(lengthMs(fast)).toBeLessThan(lengthMs(usual) * 0.8)
  expect(other.samples).not.toEqual(usual.samples)
  expect(lengthMs(await speak(''))).toBeLessThan(50)
})

test('an MP3 file holds the same sound, as long and as loud', async () => {
  const sound = await speak('سلام، به وارنلو خوش آمدید.')
  const heard = await readMp3(await mp3File(sound))
  expect(heard.rate).toBe(sound.rate)
  // MP3 holds whole frames, so the sound comes back padded and never exactly as long.
  expect(Math.abs(lengthMs(heard) - lengthMs(sound))).toBeLessThan(150)
  expect(levelOf(heard)).toBeCloseTo(levelOf(sound), 1)
  expect((await readMp3(new TextEncoder().encode('no sound at all'))).samples).toHaveLength(0)
})

test('telephones get what they can carry: a low tone stays, a high one does not come back as another', () => {
  expect(levelOf(atRate(tone(440, 1), 8000))).toBeCloseTo(levelOf(tone(440, 1)), 2)
  // Taken 8000 times a second without a filter, 6000 Hz would turn into an audible 2000 Hz.
  expect(levelOf(atRate(tone(6000, 1), 8000))).toBeLessThan(0.01)
})

test.each([
  [0, 0xff, 0xd5],
  [-1, 0x7f, 0x55],
  [1000, 0xce, 0xfa],
  [-20_000, 0x0c, 0x26],
  [32_767, 0x80, 0xaa],
])('the sample %i for telephones', (sample, muLaw, aLaw) => {
  expect([toMuLaw(sample), toALaw(sample)]).toEqual([muLaw, aLaw])
})

test('WAV files say what they hold', () => {
  const sound = tone(440, 0.5)
  const plain = new DataView(wavFile(sound).buffer)
  expect([plain.getUint16(20, true), plain.getUint32(24, true), plain.getUint32(40, true)]).toEqual([1, 22_050, 22_050])
  const telephone = new DataView(telephoneFile(sound, 'aLaw').buffer)
  // The telephone's format chunk is two bytes longer and a 12-byte "fact" chunk follows it, which
  // moves the data length from 40 to 54. Half a second is 11 025 samples, at the new rate 4000, of
  // one byte each.
  expect([telephone.getUint16(20, true), telephone.getUint32(24, true), telephone.getUint32(54, true)]).toEqual([
    6, 8000, 4000,
  ])
})

test('music lies under a voice without drowning or distorting it, and goes on while nobody speaks', () => {
  // Voices have single peaks far above all else.
  const peak = { samples: Int16Array.of(32_767), rate: 22_050 }
  const voice = joined([peak, tone(300, 1), silence(1), tone(300, 1)])
  const mixed = overMusic(voice, tone(500, 0.7), -12)
  expect(peakOf(mixed)).toBeLessThan(0.98)
  const part = (from: number, to: number) => ({
    samples: mixed.samples.slice(from * mixed.rate, to * mixed.rate),
    rate: mixed.rate,
  })
  // The voice starts after 0.8 seconds of music, so its first tone lasts until 1.8 and the silence
  // until 2.8. Both parts lie well inside. At -12 decibels the music has about a quarter of the
  // voice's loudness, hence a ratio above 3.
  const [spoken, pause] = [levelOf(part(1, 1.7)), levelOf(part(2, 2.7))]
  expect(pause).toBeGreaterThan(0.05)
  expect(spoken / pause).toBeGreaterThan(3)
  // The mix ends at 5.4 seconds, where the fade has brought the music below a tenth.
  expect(levelOf(part(5.3, 5.39))).toBeLessThan(pause / 5)
})

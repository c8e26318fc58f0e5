import { readFile } from 'node:fs/promises'
import { answerJobs } from '#backend/core/answer-jobs.mjs'

const wavHeader = 44
/** What the voices speak by themselves, in words a minute. */
const usualPace = 175

let speaking

async function loadVoices() {
  const place = import.meta.resolve('espeak-ng')
  const [{ default: run }, code] = await Promise.all([import(place), readFile(new URL('espeak-ng.wasm', place))])
  // It is a program that ends after each text; compiled once, it starts again in no time.
  return { run, program: await WebAssembly.compile(code) }
}

answerJobs({
  async speak({ text, voice, pitch, speed }) {
    speaking ??= loadVoices()
    const { run, program } = await speaking
    const pace = Math.round(usualPace * speed)
    const { FS } = await run({
      // The text comes as a file: as an argument it could be an option. Some voices distort themselves when they are loud.
      arguments: ['-v', voice, '-p', `${pitch}`, '-s', `${pace}`, '-a', '60', '-b', '1', '-f', 'text', '-w', 'sound'],
      preRun: [(own) => own.FS.writeFile('text', text)],
      instantiateWasm(imports, done) {
        WebAssembly.instantiate(program, imports).then((instance) => done(instance, program))
        return {}
      },
      print() {},
      printErr() {},
    })
    if (!FS.analyzePath('sound').exists) return new Int16Array()
    const file = FS.readFile('sound')
    return new Int16Array(file.slice(wavHeader, wavHeader + ((file.length - wavHeader) & ~1)).buffer)
  },

  async packMp3({ samples, rate, bitRate }) {
    const { Mp3Encoder } = await import('@breezystack/lamejs')
    const encoder = new Mp3Encoder(1, rate, bitRate)
    const pieces = []
    // The encoder counts on pieces of this size.
    for (let at = 0; at < samples.length; at += 1152) {
      pieces.push(new Uint8Array(encoder.encodeBuffer(samples.subarray(at, at + 1152))))
    }
    pieces.push(new Uint8Array(encoder.flush()))
    return new Uint8Array(Buffer.concat(pieces))
  },

  async unpackMp3({ file }) {
    const { MPEGDecoder } = await import('mpg123-decoder')
    const decoder = new MPEGDecoder()
    await decoder.ready
    const { channelData, samplesDecoded, sampleRate } = decoder.decode(file)
    decoder.free()
    const samples = new Int16Array(samplesDecoded)
    for (let at = 0; at < samplesDecoded; at++) {
      let sum = 0
      for (const channel of channelData) sum += channel[at]
      samples[at] = Math.max(-1, Math.min(1, sum / channelData.length)) * 32_767
    }
    return { samples, rate: sampleRate }
  },
})

import type { Scene } from './post-content.ts'

const wordsASecond = 2.5
const shortestScene = 2

/** How many words can be said in so many seconds. */
export const wordBudget = (seconds: number): number => Math.floor(seconds * wordsASecond)

export const countWords = (text: string): number =>
  text.split(/\s+/).filter((piece) => /[\p{L}\p{N}]/u.test(piece)).length

const neededFor = ({ spoken_text }: Scene) => Math.max(shortestScene, countWords(spoken_text) / wordsASecond)

/** Each scene lasts as long as its words need, in whole seconds; where there is more time, all get some of it. */
export function timeScenes(scenes: readonly Scene[], duration: number) {
  const total = scenes.reduce((sum, scene) => sum + neededFor(scene), 0)
  const stretch = Math.max(1, duration / total)
  let end = 0
  const timed = scenes.map((scene, index) => {
    const start = end
    end += neededFor(scene) * stretch
    return { order: index + 1, start_time: Math.round(start), end_time: Math.round(end), ...scene }
  })
  return { scenes: timed, estimated: Math.ceil(total) }
}

import { drawnPerson } from '#backend/ai/media/drawn-people.ts'
import { lights, type Named, places, things, weathers } from './scene-words.ts'

export interface DrawnScene {
  back: string
  /** See-through where the back shows. */
  front: string
  weather: 'snow' | 'rain' | 'dust'
  /** Words to show, where nothing of the prompt could be drawn. */
  title?: string
}

const peopleWords = ['مرد', 'زن', 'دختر', 'پسر', 'آدم', 'بچه', 'کودک', 'مادر', 'پدر']

const looks = [
  { hair: '#2b1a12', shirt: '#2f6fb0' },
  { hair: '#5a3420', shirt: '#b5483f', skin: '#dca07a' },
  { hair: '#1d1a1f', shirt: '#3f7d5b', skin: '#c98e65' },
]

/** A scene of what a prompt names, without what is unwanted. */
export function drawScene(prompt: string, unwanted = ''): DrawnScene {
  const isNamed = (word: string) => names(prompt, word) && !names(unwanted, word)
  const fits = ({ words }: Named) => words.some(isNamed)
  const choose = <Choice extends Named>(choices: Choice[]) => choices.find(fits) ?? choices.at(-1)!
  const light = choose(lights)
  const place = choose(places)
  const thing = things.find(fits)
  const person = peopleWords.some(isNamed)
    ? drawnPerson({ x: thing ? 930 : 640, y: 360, scale: 1.5, ...looks[prompt.length % looks.length] })
    : ''
  const isKnown = person !== '' || [...lights, ...places, ...things].some(fits)
  return {
    back: svg(`
      <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${light.sky[0]}"/><stop offset="1" stop-color="${light.sky[1]}"/></linearGradient>
      <rect x="-1000" y="-1000" width="3300" height="2700" fill="url(#sky)"/>
      <circle cx="980" cy="150" r="120" fill="${light.sun}" opacity=".25"/><circle cx="980" cy="150" r="62" fill="${light.sun}"/>
      ${place.back}`),
    front: svg(
      `${dim(place.isInside ? 1 : light.ground)}<g filter="url(#dim)">${place.front}${thing?.drawing ?? ''}${person}</g>`,
    ),
    weather: place.isInside ? 'dust' : choose(weathers).kind,
    ...(!isKnown && prompt && { title: prompt.length > 60 ? `${prompt.slice(0, 60)}…` : prompt }),
  }
}

/** As a word of its own, with the endings it may have: "گربه‌ای" is one, "روشن" no "شن". */
const names = (text: string, word: string): boolean =>
  new RegExp(`(?<!\\p{L})${word}(ی|ای|ها|های|هایی)?(?!\\p{L})`, 'u').test(text.replaceAll('\u200c', ''))

/** Less light on what is near. */
function dim(light: number): string {
  const channels = ['R', 'G', 'B'].map((channel) => `<feFunc${channel} type="linear" slope="${light}"/>`).join('')
  return `<filter id="dim" color-interpolation-filters="sRGB"><feComponentTransfer>${channels}</feComponentTransfer></filter>`
}

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1280 720" preserveAspectRatio="xMidYMid slice">${content}</svg>`

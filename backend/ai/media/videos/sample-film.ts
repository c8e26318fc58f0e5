const hours = [
  { sky: ['#16345c', '#6d9cc0'], sun: '#e9eef8', hills: ['#3b6a70', '#24474c'] },
  { sky: ['#3a2450', '#d0764f'], sun: '#ffd9a0', hills: ['#6b3f52', '#3c2838'] },
  { sky: ['#0b1230', '#39477a'], sun: '#f4efd4', hills: ['#26345c', '#141d3a'] },
  { sky: ['#1d4a52', '#93b58c'], sun: '#fdf3c8', hills: ['#3f7358', '#274b3b'] },
]

interface Look {
  /** Width by height. */
  aspect?: number | undefined
  /** The same one gives the same hour of the day. */
  seed: number
}

/** Hills, dark enough for white words. */
export function landscape({ aspect = 16 / 9, seed }: Look): string {
  const { sky, sun, hills } = hours[Math.abs(Math.floor(seed)) % hours.length]!
  const [width, height] = aspect > 1 ? [720 * aspect, 720] : [720, 720 / aspect]
  return `
<svg xmlns="http://www.w3.org/2000/svg" width="${width.toFixed()}" height="${height.toFixed()}" viewBox="0 0 1280 720" preserveAspectRatio="xMidYMid slice">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="${sky[0]}"/><stop offset="1" stop-color="${sky[1]}"/></linearGradient>
  <rect width="1280" height="720" fill="url(#sky)"/><circle cx="770" cy="78" r="34" fill="${sun}" opacity=".8"/>
  <path d="M0 540Q180 440 420 540T960 480T1600 560V720H0z" fill="${hills[0]}"/>
  <path d="M0 580Q220 540 560 630T1600 600V720H0z" fill="${hills[1]}"/>
</svg>`
}

/** What comes of words alone, since nothing here makes real films of them: they themselves, written over a landscape. */
export const sampleFilm = (words: string, look: Look) => ({
  pictures: [new TextEncoder().encode(landscape(look))],
  words,
  aspect: look.aspect ?? 16 / 9,
})

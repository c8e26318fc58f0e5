interface DrawnPerson {
  /** The middle of the face, in a scene of 1280 × 720. */
  x: number
  y: number
  scale?: number
  skin?: string
  hair?: string
  shirt?: string
  lips?: string
}

/** Somebody whom the models take for a person, so that samples and tests need no photo of anybody. */
export const drawnPerson = ({
  x,
  y,
  scale = 1,
  skin = '#e8b892',
  hair = '#2b1a12',
  shirt = '#2f6fb0',
  lips = '#b5483f',
}: DrawnPerson): string => `
<g transform="translate(${x} ${y}) scale(${scale})">
  <path d="M-95 260q10-95 95-105q85 10 95 105z" fill="${shirt}"/>
  <rect x="-22" y="95" width="44" height="75" rx="18" fill="${skin}"/>
  <rect x="-22" y="95" width="44" height="40" opacity=".14"/>
  <path d="M-92 10q-8-120 92-122q100 2 92 122q0 50-22 78h-140q-22-28-22-78z" fill="${hair}"/>
  <ellipse cy="15" rx="70" ry="92" fill="${skin}"/>
  <path d="M-70-8q10-70 70-72q60 2 70 72q-30-42-70-42q-40 0-70 42z" fill="${hair}"/>
  <ellipse cx="-70" cy="18" rx="10" ry="18" fill="${skin}"/><ellipse cx="70" cy="18" rx="10" ry="18" fill="${skin}"/>
  <path d="M-46-14q16-11 32-3M14-17q16-8 32 3" stroke="${hair}" stroke-width="7" fill="none" stroke-linecap="round"/>
  <ellipse cx="-29" cy="6" rx="14" ry="8" fill="#fff"/><ellipse cx="29" cy="6" rx="14" ry="8" fill="#fff"/>
  <circle cx="-29" cy="6" r="7.5" fill="#3a2415"/><circle cx="29" cy="6" r="7.5" fill="#3a2415"/>
  <path d="M-44 3q15-11 30 0M14 3q15-11 30 0" stroke="#2a1a10" stroke-width="3.5" fill="none"/>
  <path d="M-4 8q-8 28-10 36q10 8 24 0" stroke="#000" stroke-opacity=".28" stroke-width="4" fill="none"/>
  <path d="M-26 66q26-10 52 0q-26 22-52 0z" fill="${lips}"/>
</g>`

/** A meadow under the sky with `content` in it, which has 1280 × 720 units whatever the picture's size. */
export const drawnScene = (width: number, height: number, content: string): string => `
<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 1280 720">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#8fc7e8"/><stop offset="1" stop-color="#e9d9bd"/></linearGradient>
  <rect y="-720" width="1280" height="1440" fill="url(#sky)"/><rect y="520" width="1280" height="920" fill="#7d9a6a"/>
  ${content}
</svg>`

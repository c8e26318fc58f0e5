const soundTag = /\[(noise|silence|music|inaudible)\]/gi
const noLetters = /[^\p{L}\p{N}]+/gu
const fillerWords = new Set('اه آه اوه هوم هم مم امم اممم uh um umm hmm hm noise silence music'.split(' '))
/** In milliseconds. Whatever is shorter was a cough or a door. */
const shortestTurn = 360

/** Whether the user said something that wants an answer. A duration that is not known doesn't count. */
export function isMeaningfulUserTurn(duration: number | null, text: string): boolean {
  return (duration === null || duration >= shortestTurn) && hasSpeechContent(text)
}

function hasSpeechContent(text: string): boolean {
  const words = text.replace(soundTag, ' ').replace(noLetters, ' ').trim().toLowerCase().split(' ')
  return [...words.join('')].length >= 2 && words.some((word) => !fillerWords.has(word))
}

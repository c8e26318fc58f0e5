import { useState } from 'react'
import { Pressable } from '#ui/buttons/Pressable.tsx'
import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'

/** More would push away what one can do with the video. */
const shownLines = 3
const fits = (prompt: string) => prompt.length <= 120 && prompt.split('\n').length <= shownLines

/** What a video was made from, below it. A press shows all of a long one. */
export function VideoPrompt({ text }: { text: string | null }) {
  const [isOpen, setOpen] = useState(false)
  const prompt = text?.trim()
  if (!prompt) return null
  const isLong = !fits(prompt)
  return (
    <Pressable
      onPress={isLong ? () => setOpen(!isOpen) : undefined}
      aria-expanded={isLong ? isOpen : undefined}
      data-testid="video-prompt-text"
    >
      <Text
        align="center"
        color="text-secondary"
        lineHeight={1.7}
        lines={isLong && !isOpen ? shownLines : undefined}
        dir={detectTextDirection(prompt)}
        onPage
      >
        {prompt}
      </Text>
    </Pressable>
  )
}

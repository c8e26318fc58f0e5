import { Text } from '#ui/text/Text.tsx'
import { detectTextDirection } from '#ui/text/text-direction.ts'

/** What a video was made from, below it. */
export function VideoPrompt({ text }: { text: string | null }) {
  const prompt = text?.trim()
  if (!prompt) return null
  return (
    <Text align="center" color="text-secondary" lineHeight={1.7} dir={detectTextDirection(prompt)} onPage>
      {prompt}
    </Text>
  )
}

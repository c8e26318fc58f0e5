import { preferencesProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'

// Under the user's own keys, which are cleared when they sign out.
const key = 'vl.cache.me.video_prompts.generator'
const most = 10

/** What the user has made videos of, the latest first. */
export function recentPrompts(container: Container): readonly string[] {
  try {
    const kept: unknown = JSON.parse(container.read(preferencesProvider).get(key) ?? '[]')
    return Array.isArray(kept) ? kept.filter((prompt) => typeof prompt === 'string') : []
  } catch {
    return []
  }
}

export function keepPrompt(container: Container, text: string) {
  const prompt = text.trim()
  if (!prompt) return
  const others = recentPrompts(container).filter((kept) => kept !== prompt)
  void container.read(preferencesProvider).set(key, JSON.stringify([prompt, ...others].slice(0, most)))
}

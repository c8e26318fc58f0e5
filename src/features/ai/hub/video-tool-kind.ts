export interface VideoToolKind {
  /** What the server calls it in requests. */
  readonly apiWord: 'generator' | 'face_swap' | 'character_swap'
  /** Its name among the AI tools. */
  readonly slug: string
  /** The last part of its location. */
  readonly routeWord: string
}

export const videoToolKinds: readonly VideoToolKind[] = [
  { apiWord: 'generator', slug: 'video_generator', routeWord: 'video-generator' },
  { apiWord: 'face_swap', slug: 'video_face_swap', routeWord: 'video-face-swap' },
  { apiWord: 'character_swap', slug: 'video_character_swap', routeWord: 'video-character-swap' },
]

export const videoToolKindFromWord = (word: string | undefined): VideoToolKind | undefined =>
  videoToolKinds.find(({ apiWord, slug, routeWord }) => [apiWord, slug, routeWord].some((known) => known === word))

import { phone } from './phone.ts'

interface Pickers {
  /** An empty list when the user picks nothing. Endings are a hint to the picker: look at what comes back. */
  files(options: { extensions: readonly string[]; isMultiple?: boolean }): Promise<File[]>
  /** One picture taken now. */
  camera(): Promise<File[]>
  gallery(options: { limit: number }): Promise<File[]>
  /** One clip, filmed now or chosen among those on the phone. */
  video(options: { isFilmedNow: boolean }): Promise<File[]>
}

interface InputOptions {
  accept: string
  isMultiple: boolean
  capture?: string
}

function pick({ accept, isMultiple, capture }: InputOptions): Promise<File[]> {
  return new Promise((resolve) => {
    const input = document.createElement('input')
    input.type = 'file'
    input.accept = accept
    input.multiple = isMultiple
    if (capture) input.setAttribute('capture', capture)
    input.addEventListener('change', () => resolve([...(input.files ?? [])]))
    input.addEventListener('cancel', () => resolve([]))
    input.click()
  })
}

/**
 * The phone's picker shows no files with endings that Android doesn't know, ".md" on older phones, and the application
 * ends when it knows none of them. This is the type that it gives such files.
 */
const unknownFiles = phone ? ['application/octet-stream'] : []

export const pickers: Pickers = {
  files: ({ extensions, isMultiple = true }) =>
    pick({ accept: [...extensions.map((extension) => `.${extension}`), ...unknownFiles].join(','), isMultiple }),
  camera: () => pick({ accept: 'image/*', isMultiple: false, capture: 'environment' }),
  gallery: ({ limit }) => pick({ accept: 'image/*', isMultiple: limit > 1 }),
  video: ({ isFilmedNow }) =>
    pick({ accept: 'video/*', isMultiple: false, capture: isFilmedNow ? 'environment' : undefined }),
}

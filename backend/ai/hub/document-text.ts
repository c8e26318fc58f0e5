import type { NamedFile } from '#backend/core/files.ts'

/**
 * The text of a document, page by page; nothing where there is none to read. Headings begin with "# ", what is listed
 * with "• ", and the cells of a table stand between "|".
 */
export async function documentText(file: NamedFile): Promise<string[] | undefined> {
  const pages = await readPages(file)
  return pages?.some((page) => page.trim()) ? pages : undefined
}

/** Each reader is loaded with the first file that needs it. */
async function readPages({ name, content }: NamedFile): Promise<string[] | undefined> {
  switch (name.split('.').at(-1)?.toLowerCase()) {
    case 'txt':
    case 'md':
      return [new TextDecoder().decode(content).trim()]
    case 'docx':
      return (await import('#backend/documents/word/word-pages.ts')).wordPages(content)
    case 'pdf':
      return (await import('#backend/documents/pdf/pdf-pages.ts')).pdfPages(content)
  }
}

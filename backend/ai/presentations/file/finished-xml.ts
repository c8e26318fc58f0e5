import JSZip from 'jszip'

interface FinishOptions {
  accent: string
  isRtl: boolean
}

/**
 * Puts in what the library has no words for: bullets in the accent colour, notes in paragraphs that begin at the right,
 * and charts whose Persian letters have the font too and whose gaps are no empty numbers.
 */
export async function withFinishedXml(
  file: Uint8Array<ArrayBuffer>,
  { accent, isRtl }: FinishOptions,
): Promise<Uint8Array<ArrayBuffer>> {
  const zip = await JSZip.loadAsync(file)
  const change = async (folder: RegExp, edit: (xml: string) => string) => {
    for (const part of zip.file(folder)) zip.file(part.name, edit(await part.async('string')))
  }
  await change(/^ppt\/slides\/slide\d+\.xml$/, (xml) =>
    xml.replaceAll(
      '<a:buSzPct val="100000"/>',
      `<a:buClr><a:srgbClr val="${accent}"/></a:buClr><a:buSzPct val="70000"/>`,
    ),
  )
  await change(/^ppt\/charts\/chart\d+\.xml$/, (xml) =>
    xml
      .replace(/<a:latin typeface="([^"]*)"\/>/g, '$&<a:cs typeface="$1"/>')
      .replace(/<c:pt idx="\d+"><c:v><\/c:v><\/c:pt>/g, ''),
  )
  const direction = isRtl ? '<a:pPr algn="r" rtl="1"/>' : ''
  await change(/^ppt\/notesSlides\/notesSlide\d+\.xml$/, (xml) =>
    xml.replace(/<a:p><a:r>(<a:rPr[^>]*>)<a:t>([^<]*)<\/a:t><\/a:r>(?:<a:endParaRPr[^>]*>)?<\/a:p>/, (_, style, text) =>
      String(text)
        .split(/\r?\n/)
        .map((line) => `<a:p>${direction}<a:r>${style}<a:t>${line}</a:t></a:r></a:p>`)
        .join(''),
    ),
  )
  return zip.generateAsync({ type: 'uint8array', compression: 'DEFLATE' }) as Promise<Uint8Array<ArrayBuffer>>
}

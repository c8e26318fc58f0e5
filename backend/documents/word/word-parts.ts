import { escapeXml } from './word-text.ts'

const head = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>\n'
const word = 'xmlns:w="http://schemas.openxmlformats.org/wordprocessingml/2006/main"'
const linkType = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships'
const packageFormat = 'http://schemas.openxmlformats.org/package/2006'
const wordFormat = 'application/vnd.openxmlformats-officedocument.wordprocessingml'

export const contentTypes = `${head}<Types xmlns="${packageFormat}/content-types">
<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>
<Default Extension="xml" ContentType="application/xml"/>
<Override PartName="/docProps/core.xml" ContentType="application/vnd.openxmlformats-package.core-properties+xml"/>
<Override PartName="/word/document.xml" ContentType="${wordFormat}.document.main+xml"/>
<Override PartName="/word/styles.xml" ContentType="${wordFormat}.styles+xml"/>
<Override PartName="/word/settings.xml" ContentType="${wordFormat}.settings+xml"/>
<Override PartName="/word/numbering.xml" ContentType="${wordFormat}.numbering+xml"/>
</Types>`

export const packageLinks = `${head}<Relationships xmlns="${packageFormat}/relationships">
<Relationship Id="document" Type="${linkType}/officeDocument" Target="word/document.xml"/>
<Relationship Id="properties" Type="${packageFormat}/relationships/metadata/core-properties" Target="docProps/core.xml"/>
</Relationships>`

export function linksXml(addresses: readonly string[]): string {
  const links = addresses.map(
    (address, index) =>
      `<Relationship Id="link${index + 1}" Type="${linkType}/hyperlink" Target="${escapeXml(address)}" TargetMode="External"/>`,
  )
  return `${head}<Relationships xmlns="${packageFormat}/relationships">
<Relationship Id="styles" Type="${linkType}/styles" Target="styles.xml"/>
<Relationship Id="settings" Type="${linkType}/settings" Target="settings.xml"/>
<Relationship Id="numbering" Type="${linkType}/numbering" Target="numbering.xml"/>
${links.join('\n')}
</Relationships>`
}

export function propertiesXml(title: string): string {
  return `${head}<cp:coreProperties xmlns:cp="${packageFormat}/metadata/core-properties" xmlns:dc="http://purl.org/dc/elements/1.1/"><dc:title>${escapeXml(title)}</dc:title></cp:coreProperties>`
}

/** Without it the newer word processors open the file in a mode for old ones. */
export const settings = `${head}<w:settings ${word}><w:compat><w:compatSetting w:name="compatibilityMode" w:uri="http://schemas.microsoft.com/office/word" w:val="15"/></w:compat></w:settings>`

/** The list with dots, and after it one for each numbered list. */
export function numberingXml(numberedLists: number): string {
  const level = (format: string, text: string) =>
    `<w:lvl w:ilvl="0"><w:start w:val="1"/><w:numFmt w:val="${format}"/><w:lvlText w:val="${text}"/><w:lvlJc w:val="left"/><w:pPr><w:ind w:left="567" w:hanging="397"/></w:pPr></w:lvl>`
  const numbered = Array.from(
    { length: numberedLists },
    (_, index) =>
      `<w:num w:numId="${index + 2}"><w:abstractNumId w:val="1"/><w:lvlOverride w:ilvl="0"><w:startOverride w:val="1"/></w:lvlOverride></w:num>`,
  )
  return `${head}<w:numbering ${word}>
<w:abstractNum w:abstractNumId="0"><w:multiLevelType w:val="singleLevel"/>${level('bullet', '•')}</w:abstractNum>
<w:abstractNum w:abstractNumId="1"><w:multiLevelType w:val="singleLevel"/>${level('decimal', '%1.')}</w:abstractNum>
<w:num w:numId="1"><w:abstractNumId w:val="0"/></w:num>
${numbered.join('\n')}
</w:numbering>`
}

interface Look {
  /** Half points. */
  size?: number
  bold?: boolean
  color?: string
}

/** Persian letters have settings of their own, the ones with "Cs". */
const lettersXml = ({ size, bold, color }: Look) =>
  `<w:rPr>${bold ? '<w:b/><w:bCs/>' : ''}${color ? `<w:color w:val="${color}"/>` : ''}${size ? `<w:sz w:val="${size}"/><w:szCs w:val="${size}"/>` : ''}</w:rPr>`

const paragraphStyle = (id: string, name: string, paragraph: string, look: Look = {}) =>
  `<w:style w:type="paragraph" w:styleId="${id}"><w:name w:val="${name}"/><w:basedOn w:val="Normal"/><w:qFormat/><w:pPr>${paragraph}</w:pPr>${lettersXml(look)}</w:style>`

const headingStyle = (level: number, before: number, size: number) =>
  paragraphStyle(
    `Heading${level}`,
    `heading ${level}`,
    `<w:keepNext/><w:keepLines/><w:spacing w:before="${before}" w:after="100"/><w:outlineLvl w:val="${level - 1}"/>`,
    { size, bold: true, color: '1F2A44' },
  )

const borders = ['top', 'left', 'bottom', 'right', 'insideH', 'insideV']
  .map((side) => `<w:${side} w:val="single" w:sz="4" w:space="0" w:color="C9CFDB"/>`)
  .join('')

/** Tahoma has Persian letters on every computer that a word processor runs on. */
export const styles = `${head}<w:styles ${word}>
<w:docDefaults>
<w:rPrDefault><w:rPr><w:rFonts w:ascii="Tahoma" w:hAnsi="Tahoma" w:eastAsia="Tahoma" w:cs="Tahoma"/><w:sz w:val="21"/><w:szCs w:val="21"/><w:lang w:val="en-US" w:bidi="fa-IR"/></w:rPr></w:rPrDefault>
<w:pPrDefault><w:pPr><w:spacing w:after="140" w:line="336" w:lineRule="auto"/></w:pPr></w:pPrDefault>
</w:docDefaults>
<w:style w:type="paragraph" w:default="1" w:styleId="Normal"><w:name w:val="Normal"/><w:qFormat/></w:style>
${paragraphStyle('Title', 'Title', '<w:keepNext/><w:spacing w:after="240"/>', { size: 38, bold: true, color: '1F2A44' })}
${headingStyle(1, 320, 29)}
${headingStyle(2, 260, 25)}
${headingStyle(3, 200, 22)}
${paragraphStyle('ListParagraph', 'List Paragraph', '<w:spacing w:after="60"/>')}
${paragraphStyle('TableText', 'Table Text', '<w:spacing w:before="40" w:after="40" w:line="288" w:lineRule="auto"/>', { size: 19 })}
${paragraphStyle('TableHead', 'Table Head', '<w:keepNext/><w:spacing w:before="40" w:after="40" w:line="288" w:lineRule="auto"/>', { size: 19, bold: true })}
<w:style w:type="character" w:styleId="Hyperlink"><w:name w:val="Hyperlink"/><w:rPr><w:color w:val="1D5FD1"/><w:u w:val="single"/></w:rPr></w:style>
<w:style w:type="table" w:default="1" w:styleId="TableNormal"><w:name w:val="Normal Table"/><w:tblPr><w:tblCellMar><w:left w:w="108" w:type="dxa"/><w:right w:w="108" w:type="dxa"/></w:tblCellMar></w:tblPr></w:style>
<w:style w:type="table" w:styleId="TableGrid"><w:name w:val="Table Grid"/><w:basedOn w:val="TableNormal"/><w:tblPr><w:tblBorders>${borders}</w:tblBorders></w:tblPr><w:tblStylePr w:type="firstRow"><w:tcPr><w:shd w:val="clear" w:color="auto" w:fill="EEF1F7"/></w:tcPr></w:tblStylePr></w:style>
</w:styles>`

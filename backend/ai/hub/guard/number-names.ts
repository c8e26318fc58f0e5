/** From word to word the numbers go up by one step. */
const inSteps = (first: number, step: number, words: string) =>
  words.split(' ').map((word, index): [string, number] => [word, first + index * step])

export const numberNames: ReadonlyMap<string, number> = new Map([
  ...inSteps(1, 1, 'یک دو سه چهار پنج شش هفت هشت نه ده یازده دوازده سیزده چهارده پانزده شانزده هفده هجده نوزده'),
  ...inSteps(20, 10, 'بیست سی چهل پنجاه شصت هفتاد هشتاد نود'),
  ...inSteps(100, 100, 'صد دویست سیصد چهارصد پانصد ششصد هفتصد هشتصد نهصد'),
  ...inSteps(1, 1, 'one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen'),
  ...inSteps(16, 1, 'sixteen seventeen eighteen nineteen'),
  ...inSteps(20, 10, 'twenty thirty forty fifty sixty seventy eighty ninety'),
  // As people speak.
  ['یه', 1],
  ...inSteps(15, 1, 'پونزده شونزده هیفده هیجده'),
  ['شیش', 6],
  ['پنجا', 50],
  ['پونصد', 500],
  ['شیشصد', 600],
])

const scales: Record<string, number> = {
  هزار: 1e3,
  میلیون: 1e6,
  ملیون: 1e6,
  میلیارد: 1e9,
  thousand: 1e3,
  million: 1e6,
  billion: 1e9,
  k: 1e3,
  m: 1e6,
}
/** What a word such as «میلیون» multiplies the number before it by; «۲۰ میلیونه» is a price too. */
export const scaleOf = (word = ''): number | undefined => scales[word.replace(/(?<=^میلی(?:ون|ارد))ه$/, '')]

/** Words of mourning, prayer and congratulation: nobody says them otherwise. */
const setPhrases =
  /(?<!\p{L})(?:از (?:درگاه |پیشگاه )?(?:خدا|خداوند|خدای|ایزد|پروردگار|باری‌تعالی|حق‌تعالی)(?!\p{L})[^.!\n]*(?:مسئلت|مسألت|خواستار|خواهان|آرزو|طلب|خواست|می‌خواه)\p{L}*(?: ن?(?:می‌|دار|کرد|هست)[\p{L}‌]*)?|(?:خدا|خداوند)[^.،!\n]{0,40}(?:رحمت|بیامرز|غریق)[^.،!\n]*|(?:روح(?:ش|شان|شون| آن)[^.!\n]{0,30}شاد)(?: و یادش(?:ان|ون)? گرامی)?|یادش(?:ان|ون)? گرامی|غم آخر[^.،!\n]*|بقای عمر[^.،!\n]*|(?:صلی|صلوات|علیه|رضوان|رحمة)[ ‌]?(?:الله|السلام)[^.،!\n]{0,15}?(?:آله|علیه)?(?!\p{L})|(?:سال نو|عید|نوروز|تولد|ازدواج|پیوند)[^.،!\n]{0,30} مبارک)(?!\p{L})/gu

/** Changes a text around its set phrases; these themselves only as `spell` writes the same words. */
export function aroundSetPhrases(
  text: string,
  change: (text: string) => string,
  spell = (phrase: string) => phrase,
): string {
  const kept: string[] = []
  const open = text.replace(setPhrases, (phrase) => String.fromCharCode(0xe000 + kept.push(spell(phrase)) - 1))
  return change(open).replace(/[\ue000-\uf8ff]/g, (mark) => kept[mark.charCodeAt(0) - 0xe000] ?? mark)
}

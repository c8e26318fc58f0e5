/** The halves of a group: who isn't one is the other. */
const halves: [one: string[], other: string[]][] = [
  [['پسر'], ['دختر']],
  [
    ['مرد', 'آقا'],
    ['زن', 'خانم', 'خانوم'],
  ],
  [['حاضر'], ['غایب']],
  [['قبول'], ['مردود', 'رد', 'تجدید']],
  [['سالم'], ['خراب', 'شکسته', 'گندیده', 'معیوب', 'سوخته', 'ترکیده', 'پوسیده', 'له']],
  [['برنده'], ['بازنده']],
  [['درست'], ['غلط', 'نادرست']],
  [['خالی'], ['پر']],
]

const endings = /^(?:(?:ها|ان|ا)?(?:ند|ی|ه|ن|ش)?|اند)$/

export interface Half {
  group: number
  side: 0 | 1
}

export function halfOf(words: readonly string[]): Half | undefined {
  const found = halves.flatMap((sides, group) =>
    sides.flatMap((names, side) =>
      names.some((name) => words.some((word) => word.startsWith(name) && endings.test(word.slice(name.length))))
        ? [{ group, side: side as 0 | 1 }]
        : [],
    ),
  )
  return found.length === 1 ? found[0] : undefined
}

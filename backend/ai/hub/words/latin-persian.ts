const known =
  /(?<![a-z'])(?:salam|khoobi|khobi|khubi|chetori?|chetor|chera|chie?|chiye|kojast|koja|mikham|mikhastam|mikhay|baraye?|darbare(?:ye)?|dar|lotfan|mishe|nemishe|mersi|mamnoon|nemidoonam|nemidunam|yek|yeki|bede|begoo?|benevis|mano|dost|doost|daram|dari|hast|ast|kon|konam|khoob|khub|kheyli|kheili|emrooz|farda|rooz|mikonam|mikonid|tahghigh|maghale|che|ke|az|ra|ro|va|hava|haye)(?![a-z'])/gi

/** Whether Persian was typed in Latin letters: «salam chetori», which nobody here reads. */
export function isPersianInLatin(text: string): boolean {
  if (/\p{Script=Arabic}/u.test(text)) return false
  const words = text.match(/[a-z']+/gi) ?? []
  return (text.match(known)?.length ?? 0) > words.length / 4
}

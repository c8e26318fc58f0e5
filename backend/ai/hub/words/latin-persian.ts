const known =
  /(?<![a-z'])(?:salam|khoobi|khobi|khubi|chetori?|chetor|chera|chie?|chiye|kojast|koja|mikha\w+|baraye?|vase|darbare(?:ye)?|dar|lotfan|mish[eh]+|nemi\w+|mersi|merci|mamno?o?u?n|yek?|yeki|bede|beg(?:u|oo?)|benevis|mano|dost|doost|daram|darim|dari|nadar\w+|hast(?:im|am)?|ast|kon|konam|khoob|khub|khe[yi]li|emro?o?u?z|farda|rooz|shoma|khaste|nabashid|mikonam|mikonid|tahghigh|maghale|che|ke|az|ra|ro|va|hava|haye|ostad\w*|modir\w*|mariz\w*|morakhasi|tabrik|tavalod\w*|kh[uo]o?ne(?:gi)?|sharmande|bebakhshid|ersal|rayegan|takhfif|gheymat|foroo?sh\w*|forush\w*|kharid\w*|sefaresh\w*|hezar|kilo[oy]i|taze|lebas|manto|kafsh|kif|asal|ghahve|zaferan|dastdooz|dastsaz|charmi)(?![a-z'])/gi

/** Whether Persian was typed in Latin letters: «salam chetori», which nobody here reads. */
export function isPersianInLatin(text: string): boolean {
  if (/\p{Script=Arabic}/u.test(text)) return false
  const words = text.match(/[a-z']+/gi) ?? []
  return (text.match(known)?.length ?? 0) > words.length / 4
}

export const persianLettersWanted = 'لطفاً همین را با حروف فارسی بنویسید.'

import { predicatesIn } from '#backend/ai/hub/words/predicates.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'

const isOfMine = /^(?:باشم|کنم|بدم|بدهم|ب(?:گیر|فروش|خر|فرست|بر|یار|یاور|بند|رو|نویس|ذار|گذار|یا)م|بشم|بشوم|برم)$/
const leavesOpen =
  /^(?:قرب[او]ن.*|فدا.*|ن?باید|شاید|ممکنه?|اگ[هر]|قراره?|چ[هیط].*|ک[یج].*|اجازه|حاضرم|مجبورم|مایلم|اماده.*|که|تا|چون|ایا)$/

/** «نامه می‌خوام که قسطی پرداخت کنم»: what one would like to do. */
export function withWish(said: string): string {
  const { list } = readWords(said)
  const verb = list.findIndex(({ text }) => isVerb(text))
  const isWish =
    verb > 0 &&
    predicatesIn(list)[0] === verb &&
    isOfMine.test(list[verb]!.text) &&
    !list.slice(0, verb).some(({ text }) => leavesOpen.test(text))
  return isWish && !/[؟?]| یا /.test(said) ? `می‌خواهم ${said}` : said
}

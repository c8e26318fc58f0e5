import { APIConnectionError, APIConnectionTimeoutError, APIError } from 'openai'
import { ApiFailure } from '#backend/core/answers.ts'

/** No answer came of a model. Users read the message; the reason tells whoever has connected it what to do. */
export class ModelFault extends ApiFailure {
  constructor(
    readonly reason: string,
    message = 'مدل زبانی پاسخ نداد. کمی بعد دوباره تلاش کنید.',
  ) {
    super('PROVIDER_UNAVAILABLE', 502, message)
  }
}

/** Small models sometimes say the same over and over until their room is used up. */
export class BrokenOff extends ModelFault {}

/** For work that goes on after its call was answered: what a developer should know of the end that it has come to. */
export function tellFault(fault: unknown): void {
  if (fault instanceof ModelFault) console.error(fault.reason)
  // Else it is meant so, such as for a text that was deleted meanwhile.
  else if (!(fault instanceof ApiFailure)) console.error(fault)
}

const hints: Record<number, string> = {
  401: 'Is AI_KEY right?',
  403: 'Is AI_KEY right?',
  404: 'Is AI_MODEL right, and AI_URL, which mostly ends in "/v1"?',
  429: 'It has too much to do, or a limit is used up.',
}

/** Whether there is more to read than the model has room for. */
export const isTooMuch = (fault: unknown): boolean => fault instanceof APIError && /context/i.test(fault.message)

/** The fault of a call to that model as a `ModelFault`, if the server or the way there is the cause. */
export function explained(fault: unknown, server: string): unknown {
  if (isTooMuch(fault)) {
    const message = 'حجم این کار برای مدل زبانی زیاد است؛ با متن کوتاه‌تری امتحان کنید.'
    return new ModelFault(`${server} has too little room: ${wordsOf(fault)}`, message)
  }
  if (fault instanceof APIConnectionTimeoutError) return new ModelFault(`${server} doesn't begin to answer.`)
  if (fault instanceof APIConnectionError) {
    return new ModelFault(`${server} can't be reached. Does it run, and is AI_URL right?`)
  }
  if (fault instanceof APIError) {
    return new ModelFault([`${server} answers ${wordsOf(fault)}.`, hints[fault.status]].filter(Boolean).join(' '))
  }
  if (fault instanceof SyntaxError) return new ModelFault(`${server} doesn't answer in JSON. Is AI_URL right?`)
  // So `fetch` says that the line was closed.
  if (fault instanceof TypeError && fault.message === 'terminated') {
    return new BrokenOff(`${server} has closed the line in the middle of its answer. Is its memory used up?`)
  }
  return fault
}

/** A whole web page may stand there. */
const wordsOf = (fault: unknown) => (fault as Error).message.replace(/\s+/g, ' ').slice(0, 200)

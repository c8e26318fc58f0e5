/*
 * Tells whether a text is nothing but personal qualities: it is split at «و», «هم» and commas, and
 * each piece must fit the pattern or be an adjective, with or without a final «ی».
 */
import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'

/**
 * A string, hence the doubled backslashes; isTrait anchors it at both ends.
 */
const traits =
  'خوش‌?[ ]?(?:قول|اخلاق|برخورد|رو|حساب|سابقه|سلیقه|ذوق|بیان|صحبت|مشرب|خلق|فکر)|\\S+[ ‌]?پذیر|وقت[ ‌]شناس|سخت[ ‌]?کوش|با[ ‌]?(?:تجربه|سابقه|دقت|انگیزه|حوصله|انرژی|اخلاق|انضباط|سلیقه|پشتکار|مسئولیت)|پر[ ‌]?(?:انرژی|تلاش|انگیزه|کار)|اجتماعی|امین'
const isTrait = (word: string) => new RegExp(`^(?:${traits})$`, 'u').test(word) || isAdjective(word)

/** «پیگیر و منظم» */
export const areTraits = (text: string): boolean =>
  text
    .replace(/^(?:آدم|فردی|فرد|خیلی|بسیار|هم) /, '')
    .split(/(?: و |، | هم )(?:خیلی |بسیار )?/)
    .every(
      (word) => isTrait(word.replace(/^(?:آدم|فردی?|خیلی|بسیار) /, '').replace(/(?<=\S{3})ی$/, '')) || isTrait(word),
    )

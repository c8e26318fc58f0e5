import { wordList } from '../words/word-table.ts'

// Patterns for what requests say of days and money, to put together larger ones.

export const number = '[\\d۰-۹]+'
/** By their numbers, from 0. */
export const months = wordList('فروردین اردیبهشت خرداد تیر مرداد شهریور مهر آبان آذر دی بهمن اسفند')
export const day = `(?:یک‌?شنبه|دو‌?شنبه|سه‌?شنبه|چهار‌?شنبه|پنج‌?شنبه|شنبه|جمعه|فردا|پس‌?فردا|هفتهٔ? آینده|هفتهٔ? بعد|${number} (?:${months.join('|')}))`

export const amount = `${number}(?:[.,٬٫]${number})*(?: هزار| میلیون| میلیارد)? ?(?:تومان|ریال|dollars|euros)`

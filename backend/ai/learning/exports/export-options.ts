import { optionsOf } from '#backend/ai/hub/options.ts'

const pdf = { key: 'pdf', label: 'PDF' }
const word = { key: 'docx', label: 'Word' }

/** What can be chosen for a printed quiz or deck, as the tools' descriptions list it. */
export const exportOptions = {
  quiz: {
    formats: [pdf, word],
    answers: optionsOf({ none: 'بدون جواب', end: 'پاسخ‌نامه در پایان', inline: 'زیر هر سؤال' }),
    layouts: [],
    defaults: { format: 'pdf', answers: 'end', explanations: true, header: true },
  },
  deck: {
    formats: [pdf],
    answers: [],
    layouts: optionsOf({ fold: 'تاشو', duplex: 'دورو', list: 'فهرست' }),
    defaults: { format: 'pdf', layout: 'fold', explanations: false },
  },
}

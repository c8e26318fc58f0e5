const pdf = { key: 'pdf', label: 'PDF' }
const word = { key: 'docx', label: 'Word' }

/** What can be chosen for a printed quiz or deck, as the tools' descriptions list it. */
export const exportOptions = {
  quiz: {
    formats: [pdf, word],
    answers: [
      { key: 'none', label: 'بدون جواب' },
      { key: 'end', label: 'پاسخ‌نامه در پایان' },
      { key: 'inline', label: 'زیر هر سؤال' },
    ],
    layouts: [],
    defaults: { format: 'pdf', answers: 'end', explanations: true, header: true },
  },
  deck: {
    formats: [pdf],
    answers: [],
    layouts: [
      { key: 'fold', label: 'تاشو' },
      { key: 'duplex', label: 'دورو' },
      { key: 'list', label: 'فهرست' },
    ],
    defaults: { format: 'pdf', layout: 'fold', explanations: false },
  },
}

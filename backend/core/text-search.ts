/** Without what people leave out or type otherwise: case, blanks, joiners, Arabic letters. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[\s\u200c-]/g, '')
    .replaceAll('ي', 'ی')
    .replaceAll('ك', 'ک')

/** Whether a text holds what somebody looks for. */
export const holds = (text: string, query: string) => plain(text).includes(plain(query))

const cover = '•••'

const digit = '[0-9۰-۹]'

const contacts = [
  /https?:\/\/\S+/gi,
  /\b[\w-]+(?:\.[\w-]+)*\.(?:com|ir|me|org|net|shop|link)\b\S*/gi,
  /@[\w.]{3,}/g,
  // Telephone and card numbers, also with gaps between the digits.
  new RegExp(`(?:\\+|${digit})(?:[ ‌-]?${digit}){7,}`, 'g'),
]

/** Hides what would lead a sale past the marketplace: phone numbers, ids, links. */
export const coverContacts = (text: string) =>
  contacts.reduce((covered, contact) => covered.replace(contact, cover), text)

export const hasCovered = (text: string) => text.includes(cover)

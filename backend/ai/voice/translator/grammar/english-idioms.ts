export const spans = /^(minute|hour|day|night|morning|evening|week|weekend|month|year)$/

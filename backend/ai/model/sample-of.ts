/** For samples: the user's own text, with what a model would have made of it. */
export const sampleOf = (text: string, wanted: string): string => `${text} (نمونهٔ «${wanted}»)`.trim()

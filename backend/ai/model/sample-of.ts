/** For samples: the user's own text, with what a model would have made of it. */
export const sampleOf = (text: string, wanted: string): string => `${text} (نمونهٔ «${wanted}»)`.trim()

/** What samples of checks say in place of a verdict. */
export const nobodyHasRead = 'هنوز مدل زبانی وصل نیست و کسی این متن را نخوانده است.'

/** Where a sample would be taken for the user's own words. */
export const leftAsItWas = 'هنوز مدل زبانی وصل نیست؛ نوشتهٔ شما همان ماند.'

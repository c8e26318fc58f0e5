/** What is said about formulas wherever some may stand. */
export const formulaRules = (subject = 'mathematics') =>
  ['mathematics', 'science'].includes(subject)
    ? 'Formulas are written as one types them, with Latin letters and digits: x² − 5x + 6 = 0, 3/4, −5, √2. No LaTeX.'
    : ''

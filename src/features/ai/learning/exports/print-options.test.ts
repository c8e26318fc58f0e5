/*
 * Checks the way from a tool's raw export settings, through the default choices, to the request
 * that is sent.
 */
import { expect, test } from 'vitest'
import { EducationToolConfig } from '../records/education-config.ts'
import { defaultPrintChoices, toPrintRequest } from './print-options.ts'

const options = (exports: object) => EducationToolConfig.fromTool({ raw: { education: { exports } } }).exports!
const formats = [{ key: 'pdf' }, { key: 'docx' }]

// In the second case 'epub' isn't offered, so the format ends as 'pdf', and the header stays on
// because 'no' is not a real false. The first has no `header`, as none is offered.
test.each([
  [
    'a deck',
    { formats, layouts: [{ key: 'fold' }], defaults: { format: 'docx', explanations: false } },
    false,
    {
      format: 'docx',
      layout: 'fold',
      explanations: false,
    },
  ],
  [
    'a quiz',
    { formats, answers: [{ key: 'none' }, { key: 'end' }], defaults: { format: 'epub', answers: 'end', header: 'no' } },
    true,
    {
      format: 'pdf',
      answers: 'end',
      explanations: true,
      header: true,
    },
  ],
])('%s is printed as its tool suggests, as far as that is offered', (_, exports, offersHeader, request) => {
  expect(toPrintRequest(defaultPrintChoices(options(exports)), offersHeader)).toEqual(request)
})

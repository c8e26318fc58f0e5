/*
 * Pins down how a tool's definition and a filled form together decide the request, the first input
 * type and whether a run may begin. Definitions are parsed from JSON, so the defaults that parsing
 * fills in are covered too. Forms come from startForm with a few fields laid over it, which leaves
 * the rest untouched as for a new user.
 */
import { expect, test } from 'vitest'
import type { JsonMap } from '#core/api/json.ts'
import { AiToolDefinition } from '../tools/ai-tool-definition.ts'
import { buildRunInput, canRun, missingInput, startForm, type ToolForm } from './tool-form.ts'

const toolWith = (json: JsonMap) => AiToolDefinition.fromJson(json)

test('a request has every switch, the first choice where none was made, and no empty texts', () => {
  const tool = toolWith({
    controls: [
      { key: 'options.tone', type: 'choice', choices: [{ key: 'formal' }, { key: 'plain' }] },
      { key: 'length', type: 'select', default: 'short', choices: [{ key: 'long' }, { key: 'short' }] },
      { key: 'nothing', type: 'choice' },
      { key: 'shape', type: 'toggles', items: [{ key: 'bullets' }, { key: 'title', default: true }] },
      { key: 'subject', type: 'text' },
      { key: 'reader', type: 'text' },
    ],
  })
  // "no longer offered" is not among the choices of "length", so its default "short" wins over the
  // first one, "long". "title" was never touched and keeps its own default, while "reader" is
  // blank once trimmed and drops out.
  const form: ToolForm = {
    ...startForm(tool, { text: ' متن ۲٫۵ ' }),
    choices: new Map([['length', 'no longer offered']]),
    toggles: new Map([['bullets', true]]),
    texts: new Map([
      ['subject', ' گزارش '],
      ['reader', '  '],
    ]),
  }
  expect(buildRunInput(tool, form)).toEqual({
    text: 'متن ۲٫۵',
    length: 'short',
    subject: 'گزارش',
    options: { tone: 'formal', bullets: true, title: true },
  })
  // Without controls there is no "options" key at all, but "text" stays even when empty.
  expect(buildRunInput(toolWith({}), startForm(tool, {}))).toEqual({ text: '' })
})

// With no wanted type, "text" is assumed: it is not in url and file, so the first offered is
// taken. An empty list leaves the wanted type as it is.
test.each([
  [['url', 'file'], undefined, 'url'],
  [['url', 'text'], undefined, 'text'],
  [['text', 'file'], 'file', 'file'],
  [[], 'file', 'file'],
])('a tool for %j that is opened with %s starts with %s', (types, inputType, starts) => {
  const tool = toolWith({ input_types: types.map((key) => ({ key })) })
  expect(startForm(tool, { inputType }).inputType).toBe(starts)
})

/**
 * One visible character built from five code points, so counting by string length would let two of
 * them pass a minimum of 3.
 */
const family = '👩‍👩‍👧'
const limited = toolWith({ controls: [{ key: 'text', type: 'textarea', min_chars: 3, max_chars: 4 }] })

// The two answers differ by design of the checks: canRun looks at the maximum and at untrimmed
// text, missingInput at the minimum and trimmed text. Two spaces therefore enable the button yet
// are refused, and five characters against a maximum of 4 disable it without a message.
test.each<[string, AiToolDefinition, Partial<ToolForm>, { sourceRunId?: string }, boolean, string | undefined]>([
  ['too few characters', limited, { text: family + family }, {}, true, 'متن باید دست‌کم 3 نویسه باشد.'],
  ['as few as allowed', limited, { text: family.repeat(3) }, {}, true, undefined],
  ['too many', limited, { text: 'پنج‌تا' }, {}, false, undefined],
  ['spaces alone', toolWith({}), { text: '  ' }, {}, true, 'متن باید دست‌کم 1 نویسه باشد.'],
  ['nothing but an earlier result', limited, {}, { sourceRunId: 'r1' }, true, undefined],
  ['half a link', limited, { inputType: 'url', url: 'www.a.ir' }, {}, true, 'لینک کامل مقاله را وارد کنید.'],
  ['a link', limited, { inputType: 'url', url: ' HTTPS://a.ir' }, {}, true, undefined],
  ['no file', limited, { inputType: 'file' }, {}, false, 'فایلی انتخاب کنید.'],
  ['no sound', toolWith({ audio: {} }), { text: 'متن' }, {}, false, 'صدایی ضبط کنید یا فایل صوتی انتخاب کنید.'],
])('%s: the button works, the tool misses …', (_, tool, filled, other, works, missing) => {
  const form = { ...startForm(tool, {}), ...filled }
  expect([canRun(tool, form, other), missingInput(tool, form, other)]).toEqual([works, missing])
})

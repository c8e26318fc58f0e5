import type { Studio } from '../ai-tool.ts'
import { rewriter } from './rewriter.ts'
import { speechToText } from './speech-to-text.ts'
import { spellChecker } from './spell-checker.ts'
import { summarizer } from './summarizer.ts'

/** The tools that need no screen of their own: the application draws them from their descriptions. */
export const textTools: Studio = ({ model, uploads }) => ({
  tools: [spellChecker, rewriter, summarizer, speechToText].map((tool) => tool(model, uploads)),
})

/*
 * Demo page that puts sample texts and a figure through StudyRichText and QuizFigureView, covering
 * marked and unmarked formulas, both reading directions and shortened text.
 */
import { Column } from '#ui/layout/Column.tsx'
import { QuizFigure } from '../records/quiz-question.ts'
import { QuizFigureView } from './QuizFigureView.tsx'
import { StudyRichText } from './StudyRichText.tsx'

export const title = 'Learning: texts with formulas, figures'

/**
 * Lacks an xmlns and contains &nbsp;, which plain XML doesn't know, so it takes the path in
 * figureSource that parses the drawing as HTML and serializes it again. The font named on its root
 * is the one that gets replaced.
 */
const drawing = `<svg viewBox="0 0 320 200" font-family="sans-serif" font-size="14"><path d="M40 170H280L40 30Z" fill="#e8f0fe" stroke="#2f6fed" stroke-width="2"/><text x="30" y="105" text-anchor="end">3&nbsp;cm</text><text x="160" y="190" text-anchor="middle" direction="rtl">ضلع ۴ سانتی‌متر</text><text x="175" y="90">?</text></svg>`
const figure = QuizFigure.fromJson({ svg: drawing, title: 'مثلث قائم‌الزاویه' })!

export default function StudyTextDemo() {
  // Quoted JSX attributes keep backslashes as typed, while the sample in braces is a JavaScript
  // string: there "\\frac" yields one backslash and "\n" a real line break.
  return (
    <Column gap={16}>
      <StudyRichText
        lineHeight={1.9}
        text="معادلهٔ $x^{2} - 5x + 6 = 0$ دو جواب دارد: $x = 2$ یا $x = 3$، چون $\Delta = (-5)^2 - 4 \times 6 = 1$ است."
      />
      <StudyRichText text="پس از ساده کردن:$$x = \frac{-b \pm \sqrt{\Delta}}{2a}$$که در آن a ضریب x² است." />
      <StudyRichText text="معادلهٔ x² - 5x + 6 = 0 را حل کنید. حاصل (۱۲ - ۴) ÷ ۲ + ۳² = ؟" />
      <StudyRichText text="$12 - 4 = 8$" />
      <StudyRichText text={'Which word fits? We can’t ______ a new car this year.\nUse $v = \\frac{s}{t}$.'} />
      <StudyRichText
        lines={2}
        text="حاصل $\frac{1}{2} + \frac{1}{3}$ چند است؟ این متن بلند است و پس از دو خط بریده می‌شود تا در فهرست سؤال‌ها جای کمتری بگیرد و خواندنش آسان بماند."
      />
      <QuizFigureView figure={figure} />
    </Column>
  )
}

import { Document, Page, renderToBuffer, StyleSheet, Text, type TextProps, View } from '@react-pdf/renderer'
import { type Direction, inOrder } from '#backend/documents/document-blocks.ts'
import { fontFamily } from '#backend/documents/pdf/pdf-fonts.ts'
import { PageNumber, rowIn } from '#backend/documents/pdf/pdf-page.tsx'
import { FigureDrawing } from './FigureDrawing.tsx'
import type { PrintedQuestion, PrintedQuiz } from './printed-quiz.ts'

const [ink, muted, rule, green] = ['#1d2433', '#5d6573', '#cfd5df', '#0b6b4b']

// Line heights go by the font size beside them, and texts without one overlap what follows.
const text = { fontSize: 10.5, lineHeight: 1.7 }
const styles = StyleSheet.create({
  page: { paddingTop: 40, paddingBottom: 56, paddingHorizontal: 46, fontFamily, color: ink },
  head: { borderWidth: 0.8, borderColor: ink, borderRadius: 8, marginBottom: 8 },
  titles: { paddingVertical: 9, paddingHorizontal: 14 },
  title: { fontSize: 16, fontWeight: 700, lineHeight: 1.5, textAlign: 'center' },
  details: { fontSize: 9, lineHeight: 1.6, color: muted, textAlign: 'center' },
  fields: { borderTopWidth: 0.8, borderColor: ink },
  field: { paddingVertical: 7, paddingHorizontal: 12, borderColor: ink },
  question: { paddingTop: 9, paddingBottom: 13, borderColor: rule },
  number: { ...text, width: 24, fontWeight: 700 },
  body: { flex: 1 },
  prompt: { ...text, fontWeight: 700 },
  points: { width: 46, fontSize: 8.5, lineHeight: 2.1, color: muted },
  choices: { flexWrap: 'wrap', marginTop: 3 },
  choice: { paddingVertical: 2.5, alignItems: 'flex-start' },
  box: { width: 9, height: 9, marginTop: 4.5, borderWidth: 0.8, borderColor: muted },
  choiceText: { ...text, flex: 1, marginHorizontal: 6 },
  line: { height: 24, borderBottomWidth: 0.6, borderColor: '#9aa3b2', borderStyle: 'dotted' },
  answer: { marginTop: 6, paddingVertical: 5, paddingHorizontal: 9, borderRadius: 5, backgroundColor: '#edf5f1' },
  answerText: { ...text, fontWeight: 700, color: green },
  explanation: { fontSize: 9.5, lineHeight: 1.7, color: muted },
  keyTitle: { fontSize: 15, fontWeight: 700, lineHeight: 1.5 },
})

/** An exam as teachers hand it out, with its answer key where that is wanted. */
export async function drawQuiz(quiz: PrintedQuiz): Promise<Uint8Array<ArrayBuffer>> {
  const { title, direction, questions, answers } = quiz
  const file = await renderToBuffer(
    <Document title={title} language={direction === 'rtl' ? 'fa' : 'en'}>
      <Page size="A4" style={styles.page}>
        <Head quiz={quiz} />
        {questions.map((question, index) => (
          <Question
            key={question.number}
            question={question}
            direction={direction}
            isFirst={index === 0}
            hasAnswer={answers === 'inline'}
          />
        ))}
        {typeof answers === 'object' && <AnswerKey quiz={quiz} heading={answers.heading} />}
        <PageNumber direction={direction} color={muted} />
      </Page>
    </Document>,
  )
  return new Uint8Array(file)
}

interface WordsProps {
  children: string
  direction: Direction
  style: Exclude<TextProps['style'], readonly unknown[] | undefined>
  atEnd?: boolean
}

function Words({ children, direction, style, atEnd = false }: WordsProps) {
  const textAlign = (direction === 'rtl') === atEnd ? 'left' : 'right'
  return <Text style={{ direction, textAlign, ...style }}>{inOrder(children, direction)}</Text>
}

function Head({ quiz: { title, direction, details, fields } }: { quiz: PrintedQuiz }) {
  const divider = direction === 'rtl' ? { borderRightWidth: 0.8 } : { borderLeftWidth: 0.8 }
  return (
    <View style={styles.head}>
      <View style={styles.titles}>
        <Words direction={direction} style={styles.title}>
          {title}
        </Words>
        <Words direction={direction} style={styles.details}>
          {details}
        </Words>
      </View>
      {fields.length > 0 && (
        <View style={[styles.fields, rowIn(direction)]}>
          {fields.map((field, index) => (
            // Names are the longest.
            <View key={field} style={[styles.field, { flex: index === 0 ? 2 : 1 }, index > 0 ? divider : {}]}>
              <Words direction={direction} style={text}>
                {field}
              </Words>
            </View>
          ))}
        </View>
      )}
    </View>
  )
}

interface QuestionProps {
  question: PrintedQuestion
  direction: Direction
  isFirst: boolean
  hasAnswer: boolean
}

function Question({ question, direction, isFirst, hasAnswer }: QuestionProps) {
  const { number, points, prompt, figure, lines, answer } = question
  return (
    <View wrap={false} style={[styles.question, rowIn(direction), { borderTopWidth: isFirst ? 0 : 0.6 }]}>
      <Words direction={direction} style={styles.number}>{`${number}.`}</Words>
      <View style={styles.body}>
        <Words direction={direction} style={styles.prompt}>
          {prompt}
        </Words>
        <View style={rowIn(direction)}>
          <View style={styles.body}>
            <Choices question={question} direction={direction} hasAnswer={hasAnswer} />
            {!hasAnswer && Array.from({ length: lines }, (_, index) => <View key={index} style={styles.line} />)}
          </View>
          {figure && <FigureDrawing svg={figure.svg} />}
        </View>
        {hasAnswer && (
          <View style={styles.answer}>
            <Answer answer={answer} label={`${answer.label} `} direction={direction} />
          </View>
        )}
      </View>
      <Words direction={direction} style={styles.points} atEnd>
        {points}
      </Words>
    </View>
  )
}

type ChoicesProps = Pick<QuestionProps, 'question' | 'direction' | 'hasAnswer'>

/** Side by side where they are short, unless a figure stands there. */
function Choices({ question: { choices, isMultiple, figure }, direction, hasAnswer }: ChoicesProps) {
  const longest = Math.max(...choices.map(({ text }) => text.length))
  const columns = figure || longest >= 36 ? 1 : longest < 14 ? 4 : 2
  return (
    <View style={[styles.choices, rowIn(direction)]}>
      {choices.map(({ mark, text, isRight }) => (
        <View key={mark ?? text} style={[styles.choice, rowIn(direction), { width: `${100 / columns}%` }]}>
          <View
            style={[
              styles.box,
              { borderRadius: isMultiple ? 2 : 4.5 },
              hasAnswer && isRight ? { backgroundColor: green, borderColor: green } : {},
            ]}
          />
          <Words direction={direction} style={styles.choiceText}>
            {mark ? `${mark} ${text}` : text}
          </Words>
        </View>
      ))}
    </View>
  )
}

interface AnswerProps {
  answer: PrintedQuestion['answer']
  label?: string
  direction: Direction
}

const Answer = ({ answer: { text, explanation }, label = '', direction }: AnswerProps) => (
  <>
    <Words direction={direction} style={styles.answerText}>
      {label + text}
    </Words>
    {explanation && (
      <Words direction={direction} style={styles.explanation}>
        {explanation}
      </Words>
    )}
  </>
)

function AnswerKey({ quiz: { title, direction, questions }, heading }: { quiz: PrintedQuiz; heading: string }) {
  return (
    <View break>
      <Words direction={direction} style={styles.keyTitle}>
        {heading}
      </Words>
      <Words direction={direction} style={{ ...styles.explanation, marginBottom: 6 }}>
        {title}
      </Words>
      {questions.map(({ number, answer }) => (
        <View
          key={number}
          wrap={false}
          style={[rowIn(direction), { paddingVertical: 6, borderTopWidth: 0.6, borderColor: rule }]}
        >
          <Words direction={direction} style={styles.number}>{`${number}.`}</Words>
          <View style={styles.body}>
            <Answer answer={answer} direction={direction} />
          </View>
        </View>
      ))}
    </View>
  )
}

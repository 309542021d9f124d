import type { ExamQuestion, QuestionOption } from '../records'

const isSingleChoice = ({ type }: ExamQuestion) => type === 1 || type === 3

/** What a tap on an option does. */
export function choose(question: ExamQuestion, option: QuestionOption) {
  const isChosen = !option.select
  if (isSingleChoice(question)) for (const other of question.items) other.select = false
  option.select = isChosen
}

export const isAnswered = ({ items }: ExamQuestion) => items.some(({ select }) => select)

/** One tap is all that the question waits for. */
export const isDecided = (question: ExamQuestion) => isSingleChoice(question) && isAnswered(question)

/** Exactly the right options are chosen. */
export const isRight = ({ items }: ExamQuestion) => items.every(({ select, answer }) => !!select === answer)

/** The numbers of the chosen options, as the server stores them. */
export const answerText = ({ items }: ExamQuestion) =>
  items
    .filter(({ select }) => select)
    .map(({ number }) => number)
    .join(',')

/** A question with the options chosen that a stored answer names. */
export function withAnswer(question: ExamQuestion, answer = ''): ExamQuestion {
  const numbers = answer.split(',')
  const items = question.items.map((item) => ({ ...item, select: numbers.includes(String(item.number)) }))
  return { ...question, items }
}

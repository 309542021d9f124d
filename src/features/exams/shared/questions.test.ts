/*
 * Taps options of a small question and checks the stored answer, its correctness and the way back
 * from the answer to the chosen options.
 */
import { expect, test } from 'vitest'
import type { ExamQuestion } from '../records'
import { answerText, choose, isRight, withAnswer } from './questions'

/** Options 1 and 3 are right. */
const question = (type: number): ExamQuestion => ({
  id: '1',
  type,
  content: '',
  submitName: '',
  attachs: [],
  items: [1, 2, 3].map((number) => ({ id: `${number}`, number, content: '', answer: number !== 2 })),
})

// In types 1 and 3 a tap clears the other options, and a second tap on the same one leaves none.
test.each([
  { type: 1, taps: [1, 3], answer: '3', right: false },
  { type: 1, taps: [3, 3], answer: '', right: false },
  { type: 3, taps: [2, 1], answer: '1', right: false },
  { type: 2, taps: [3, 1], answer: '1,3', right: true },
  { type: 2, taps: [1, 2, 3], answer: '1,2,3', right: false },
  { type: 2, taps: [1, 2, 3, 2], answer: '1,3', right: true },
])('taps on $taps of a question of type $type answer "$answer"', ({ type, taps, answer, right }) => {
  const asked = question(type)
  for (const number of taps) choose(asked, asked.items[number - 1]!)
  expect([answerText(asked), isRight(asked)]).toEqual([answer, right])
  expect(answerText(withAnswer(question(type), answer))).toBe(answer)
})

test('an option is chosen by its whole number', () => {
  // "12" must not choose options 1 or 2, as a search within the text would.
  expect(answerText(withAnswer(question(2), '12,3'))).toBe('3')
})

/*
 * Walks a queue through a fake server that answers in pages of ten, and checks the order of the
 * ids that come out. Each step of the walk finds a point, notes its id and takes it, so
 * `undefined` in a result marks the end of the list.
 */
import { expect, test } from 'vitest'
import type { KnowledgePoint } from '../records'
import { pointQueue } from './pointQueue'

/** Points 1 to `count` on a server; what was shown leaves the list when it shrinks. */
function walk(count: number, start: { page: number; place: number }, shrinks: boolean) {
  let list = Array.from({ length: count }, (_, index) => ({ id: String(index + 1) }) as KnowledgePoint)
  const ask = async (page: number) => {
    // Cut from the current list: once 1 to 10 are gone, page 1 holds 11 to 20.
    const items = list.slice((page - 1) * 10, page * 10)
    return {
      items,
      hasNextPage: page * 10 < list.length,
      hasNextPages: false,
      total: 0,
      totalCount: 0,
      totalPages: 0,
    }
  }
  const queue = pointQueue(ask, { ...start, shrinks })
  return async (steps: number) => {
    const ids: (string | undefined)[] = []
    while (ids.length < steps) {
      const point = await queue.find()
      ids.push(point?.id)
      queue.take()
      // Compares by identity, which works because the queue hands out the very objects it was
      // given.
      if (shrinks) list = list.filter((other) => other !== point)
    }
    return ids
  }
}

test('the tenth point is followed by the eleventh, and the last by none', async () => {
  expect(await walk(12, { page: 1, place: 9 }, false)(4)).toEqual(['10', '11', '12', undefined])
})

test('a place further down is found on a later page', async () => {
  // The place carries over from page to page: 21, then 11, then 1, which is the second point of
  // page 3.
  expect(await walk(30, { page: 1, place: 21 }, false)(1)).toEqual(['22'])
})

test('a list that shrinks gives all its points', async () => {
  const ids = await walk(23, { page: 1, place: 0 }, true)(24)
  expect(ids).toEqual([...Array.from({ length: 23 }, (_, index) => String(index + 1)), undefined])
})

test('a place beyond a list that has shrunk meanwhile leads to what is left', async () => {
  // Page 2 of two points is empty, so the queue starts again at page 1, place 0.
  expect(await walk(2, { page: 2, place: 1 }, true)(3)).toEqual(['1', '2', undefined])
})

test('a point that could not be shown is the next one again', async () => {
  const queue = pointQueue(async () => ({ items: [{ id: '1' }, { id: '2' }], hasNextPage: false }) as never, {
    page: 1,
    place: 0,
    shrinks: false,
  })
  await queue.find()
  expect(await queue.find()).toEqual({ id: '1' })
})

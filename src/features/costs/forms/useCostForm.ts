import { $http } from '@/core/http'
import { useForm } from '@/core/useForm'
import { useRemoval } from '@/core/useRemoval'
import { back, usePageQuery } from '@/phone/pages'

interface Options<Cost> {
  /** The server's name of this kind of cost. */
  path: 'api/qel_Cost_ArtificialCost' | 'api/qel_Cost_MaterialsCost' | 'api/qel_Cost_ElseCost'
  validate: () => boolean
  /** What is asked before the cost is deleted. */
  question: (cost: Cost) => string
  /** Makes of the stored cost what the form shows. */
  read?: (cost: Cost) => Cost
  /** Adds what the form works out. */
  complete?: (cost: Cost) => object
}

/** Adds a cost, or changes and deletes the one that the page was opened for. */
export function useCostForm<Cost extends object>(
  start: Cost,
  { path, validate, question, read = (cost) => cost, complete = (cost) => cost }: Options<Cost>,
) {
  const { Id: id } = usePageQuery()
  const baseURL = 'PROC'

  const form = useForm(start, {
    load: id
      ? async () => read((await $http.get<Cost>({ method: `${path}/detail`, data: { id }, baseURL })).result)
      : undefined,
    validate,
    isRepeatable: !!id,
    save: async (cost) => {
      const method = `${path}/${id ? 'update' : 'add'}`
      await $http.post({ method, data: complete(cost), baseURL })
      await back()
    },
  })

  const removal = useRemoval(
    () => question(form.record as Cost),
    () => $http.post({ method: `${path}/delete`, data: { id }, baseURL }),
  )

  return { id, form, removal }
}

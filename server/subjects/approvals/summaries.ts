import type { FieldSummary, FieldValue, FormDataItem, Summary } from '@/features/approvals/records'
import type { Store } from '../../core/store'

const isMarked = ({ asSummary }: FieldValue) => !!asSummary

/** What is shown of a form that was filled in: in lists the marked fields, to who reads the whole application all of them. */
export const summarize = (store: Store, items: FormDataItem[], isShown = isMarked): Summary[] =>
  items.flatMap((item): Summary[] => {
    if ('children' in item) {
      const tables = summarize(store, item.children, isShown) as FieldSummary[]
      return tables.length ? [{ label: item.label ?? '', tables }] : []
    }
    if (!isShown(item)) return []
    return [{ label: item.label ?? '', value: toText(store, item), tagIcon: item.tagIcon }]
  })

/** Whether the value of a field is the id of a project. */
export const isProject = ({ tagIcon }: FieldValue) => tagIcon === 'simple' || tagIcon === 'epoxy'

function toText(store: Store, field: FieldValue) {
  const { tagIcon, defaultValue } = field
  if (defaultValue === null || defaultValue === undefined) return ''
  if (isProject(field)) return projectText(store, String(defaultValue))
  const values = [defaultValue].flat().map(String)
  if (tagIcon === 'date-range' || tagIcon === 'time-range') return values.join(' ~ ')
  if (tagIcon !== 'upload') return values.join('、')
  return values.map((id) => store.approvalFiles.get(id).url).join()
}

function projectText(store: Store, id: string) {
  const ordinary = store.projects.find({ prjInfoId: id })
  const project = ordinary ?? store.epoxyProjects.find({ id })
  if (!project) return '项目已删除'
  return JSON.stringify({
    Id: id,
    PrjName: project.prjName,
    PrjCode: project.prjCode,
    CreateByName: store.users.find({ id: project.createBy })?.name,
    PrjType: ordinary ? 1 : 2,
  })
}

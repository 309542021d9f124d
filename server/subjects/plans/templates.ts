/*
 * Stores the plan of a project as JSON text and adds the tasks in such a text to a project.
 * saveTemplate writes the text and addTask reads it, so both have to agree on its capitalised
 * keys, and texts already stored depend on them too. Reading goes through plansOf and writing
 * through addPlan, which keeps the tasks in order. usableTemplate decides who may use a template
 * before it is imported or deleted.
 */
import type { PageResult } from '@/core/records'
import type { PlanTemplate, TemplatePlan, TemplateTask } from '@/features/plans/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { log } from '../projects/log'
import { managedProject, siteManagers } from '../projects/rights'
import { filled } from './requirements'
import { addPlan, plansOf } from './tasks'

export const templates: Calls = ({ on, store }) => {
  on<PageQuery & { templateType: 0 | 1 }>(
    'POST api/ConstructionPlan/GetplanTemplateList',
    ({ body, user }): PageResult<PlanTemplate> => {
      // Made a number because the filter compares strictly: '1' becomes 1, and a missing type
      // becomes NaN, which matches no template.
      const kind = Number(body.templateType)
      // Templates of the company are listed for everybody, the others only for the user who saved
      // them.
      const found = store.planTemplates.list(
        ({ templateName, templateType, createBy }) =>
          templateType === kind &&
          (kind === 1 || createBy === user.id) &&
          hasText([templateName], body.searchValue),
      )
      return paged(found.toReversed(), body)
    },
  )

  on<{ prjInfoId: string; planTemplateName: string }>(
    'POST api/ConstructionPlan/AddPlanTemplate',
    ({ body, user }) => {
      const { prjInfoId } = managedProject(store, user, body.prjInfoId, siteManagers)
      const tasks = plansOf(store, prjInfoId)
      if (!tasks.length) throw new Refusal('项目还没有施工计划')
      const templateName = filled(body.planTemplateName, '请输入模板名称')
      // No templateType is given, so the template gets the table's 0 and is the user's own.
      saveTemplate(store, { templateName, createBy: user.id }, prjInfoId)
    },
  )

  on<{ prjInfoId: string; planTemplateId: string }>(
    'POST api/ConstructionPlan/updateplanTemplate',
    ({ body, user }) => {
      const { prjInfoId } = managedProject(store, user, body.prjInfoId, siteManagers)
      const { templateName, templateValue } = usableTemplate(store, user, body.planTemplateId)
      // An empty templateValue is read as 'null' and adds nothing, where parsing the empty text
      // would throw. Tasks land behind those already there: with sort 0 to 2 in the project, two
      // imported ones get 3 and 4.
      for (const task of (JSON.parse(templateValue || 'null') as TemplatePlan | null)?.PlanList ?? [])
        addTask(store, user, prjInfoId, task)
      log(store, user, prjInfoId, 'added', `从模板“${templateName}”导入施工计划`)
    },
  )

  on<{ planTemplateId: string }>('POST api/ConstructionPlan/deletePlanTemplate', ({ body, user }) => {
    const { id, createBy } = usableTemplate(store, user, body.planTemplateId)
    // Being allowed to use a template isn't enough here: usableTemplate lets everybody through for
    // those of the company.
    if (createBy !== user.id) throw new Refusal('只能删除自己的模板')
    store.planTemplates.remove(id)
  })
}

function usableTemplate(store: Store, user: User, id: string) {
  const template = store.planTemplates.get(id)
  if (template.templateType !== 1 && template.createBy !== user.id) throw new Refusal('没有使用该模板的权限')
  return template
}

/** Keeps the tasks of a project with what they ask for, but neither their dates nor their people. */
export function saveTemplate(
  store: Store,
  fields: { templateName: string; createBy?: string; templateType?: 1 },
  prjInfoId: string,
) {
  // Holds names, descriptions, requirements and photo requirements; measurements and parts of a
  // task don't get into a template.
  const value: TemplatePlan = {
    PrjInfoId: prjInfoId,
    PlanList: plansOf(store, prjInfoId).map(({ planId, planName, planDescribe }) => ({
      PlanId: planId,
      PlanName: planName,
      PlanDescribe: planDescribe,
      PlanRequireList: store.planRequires.list({ planId }).map(({ requireContent, isEmphasis }) => ({
        RequireContent: requireContent,
        IsEmphasis: isEmphasis,
      })),
      PlanImgRequireList: store.imgRequires.list({ planId }).map(({ imgRequireTitle, requireCount }) => ({
        ImgRequireTitle: imgRequireTitle,
        RequireCount: requireCount,
      })),
    })),
  }
  store.planTemplates.add({ ...fields, templateValue: JSON.stringify(value) })
}

/**
 * The PlanId in the text is ignored: addPlan makes a new task, and its planId ties the copied
 * requirements to it. Their createBy is the user who imports, not whoever wrote the originals.
 */
function addTask(store: Store, user: User, prjInfoId: string, task: TemplateTask) {
  const { PlanName, PlanDescribe, PlanRequireList, PlanImgRequireList } = task
  const { planId } = addPlan(store, prjInfoId, { planName: PlanName, planDescribe: PlanDescribe })
  for (const { RequireContent, IsEmphasis } of PlanRequireList)
    store.planRequires.add({
      planId,
      requireContent: RequireContent,
      isEmphasis: IsEmphasis,
      createBy: user.id,
    })
  for (const { ImgRequireTitle, RequireCount } of PlanImgRequireList)
    store.imgRequires.add({ planId, imgRequireTitle: ImgRequireTitle, requireCount: RequireCount })
}

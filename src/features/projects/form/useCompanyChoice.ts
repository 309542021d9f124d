import type { usePicker } from '@/core/usePicker'
import type { ProjectForm } from './projectForm'

/** Lets the user choose the companies that take part in a project. */
export function useCompanyChoice(project: ProjectForm, pick: ReturnType<typeof usePicker>['pick']) {
  const choose = (num: number) => pick('/pages/subItem/checkCompany', { num })

  /** The owner commissions the work, too, unless another company is chosen for that. */
  async function chooseOwner() {
    const { id, companyName } = await choose(1)
    Object.assign(project, {
      serviceOwneId: id,
      serviceOwner: companyName,
      serviceBuyerId: id,
      serviceBuyer: companyName,
    })
  }

  async function chooseBuyer() {
    const { id, companyName } = await choose(2)
    Object.assign(project, { serviceBuyerId: id, serviceBuyer: companyName })
  }

  /** A company that was found in the public registry is not on the platform, so it has no id there. */
  async function chooseService() {
    const company = await pick('/pages/subItem/companyUserList', { num: 1 })
    project.service = company.corpName ?? company.companyName ?? ''
    project.serviceId = company.corpId ?? ''
  }

  return { chooseOwner, chooseBuyer, chooseService }
}

/*
 * Supplies the state that a project form edits, blank or filled from a stored project, and checks
 * the conditions that tie several fields together. When a stored project is taken over, its absent
 * optional texts and lists become empty ones. The check returns the message for the first gap it
 * meets, or undefined when there is none.
 */
import { dayOf } from '@/core/dates'
import { generate } from '@/core/generate'
import type { NewProject, NewRequirement, PrjDetail } from '../records'

export interface ProjectForm extends NewProject {
  /** Of a project that is being changed. */
  prjInfoId?: string
  prjCode?: string
  /** The stored papers of the order that the user has taken away, in that order. */
  deleteAnnexFileList?: string[]
}

/**
 * Each call makes new arrays, so two blank forms never share a list.
 */
export const newProject = (): ProjectForm => ({
  prjName: '',
  prjType: '',
  serviceOwneId: '',
  serviceOwner: '',
  listContacts: [],
  worksAreaSite: '',
  service: '',
  serviceId: '',
  planMoney: '',
  planDeliverTime: '',
  serviceBuyer: '',
  serviceBuyerId: '',
  listConsignor: [],
  deviceId: [],
  buyerBillno: '',
  qaDays: '',
  remark: '',
  requirements: [],
  deviceName: '',
})

/**
 * The flag is inverted on the way in: true gives `isEmphasis` 0, false gives 1.
 */
export const newRequirement = (reqContent: string, isImportant: boolean): NewRequirement => ({
  isEmphasis: isImportant ? 0 : 1,
  reqContent,
  requireId: generate('add'),
})

/** What the form shows of a stored project. */
export function toForm(project: PrjDetail): ProjectForm {
  // A `planMoney` of 1234.5 becomes "1234.50", while 0 becomes an empty string, as does a `qaDays`
  // of 0. The contact lists are handed on as the record's own arrays, so changing them in place
  // changes the record too.
  const { prjInfoId, prjCode, prjName, prjType, planMoney, listQelEqModel } = project
  const { serviceOwneId, serviceOwner, service, serviceId, listContacts, listConsignor } = project
  return {
    prjCode,
    prjInfoId,
    prjName,
    prjType,
    serviceOwneId,
    serviceOwner,
    listContacts,
    service,
    serviceId: serviceId ?? '',
    planMoney: planMoney ? Number(planMoney).toFixed(2) : '',
    planDeliverTime: dayOf(project.planDeliverTime),
    serviceBuyer: project.serviceBuyer ?? '',
    serviceBuyerId: project.serviceBuyerId ?? '',
    listConsignor,
    deviceId: listQelEqModel.map(({ id }) => id).filter(Boolean),
    buyerBillno: project.buyerBillno ?? '',
    qaDays: project.qaDays || '',
    remark: project.remark ?? '',
    requirements: project.requirements ?? [],
    deleteAnnexFileList: [],
    deviceName: project.deviceName ?? '',
    worksAreaSite: project.worksAreaSite ?? '',
  }
}

/** What is missing although its row may be empty. */
export function findGap(
  { serviceBuyerId, serviceOwneId, listConsignor, buyerBillno }: ProjectForm,
  hasPapers: boolean,
) {
  // No consignor is needed while the buyer is unset or is the owner itself.
  if (serviceBuyerId && serviceBuyerId !== serviceOwneId && !listConsignor.length) return '请填写委托人'
  if (hasPapers && !buyerBillno) return '请填写委托单号'
}

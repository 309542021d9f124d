import { isPhoneNumber } from '@/core/checkMobile'
import type { CrmCustomer } from './records'

/** Marks that are in no name and no address. */
const specialCharacter = /[$<=>\\^`{|}~]/
const emailAddress = /^[^\s@]+@([^\s@.]+\.)+[^\s@.]{2,}$/

const isSpecial = (text: string) => specialCharacter.test(text)

/** What is wrong with a contact; the first fault counts. */
export function findContactFault(contact: CrmCustomer): string | undefined {
  const { customerName, sex, mobilePhone, crmCorpName, industryType, email } = contact
  const { department, position, address } = contact
  if (!customerName) return '请输入姓名'
  if (isSpecial(customerName)) return '请勿输入特殊字符'
  if (!sex) return '请选择性别'
  if (!mobilePhone) return '请输入手机号'
  if (!isPhoneNumber(mobilePhone)) return '请输入正确手机号'
  if (!crmCorpName) return '请选择单位'
  if (!industryType) return '请选择行业类型'
  if (isSpecial(industryType)) return '请勿输入特殊字符'
  if (email && !emailAddress.test(email)) return '邮箱格式不正确'
  if ([department, position, address].some(isSpecial)) return '请勿输入特殊字符'
}

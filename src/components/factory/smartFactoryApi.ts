/*
 * Gathers the server calls of the smart factories in one object, so that pages call them by key
 * and pass just the fields. The calls are built by two helpers, the shared post and the get
 * defined here. A key does not tell the verb: getFactoryList and getDateRange are sent with post,
 * so the helper beside the address decides.
 */
import { $http } from '@/core/http'
import { post } from '@/core/httpApi'

/**
 * Works in two steps: the address is fixed when the object is built, and a request goes out only
 * when the returned function is called. Data is a type of that inner function, so each caller
 * names the reply it expects.
 */
const get =
  (method: string) =>
  <Data>(data?: object) =>
    $http.get<Data>({ method, data })

/** The server calls of the smart factories: each takes the fields of its call. */
export const smartFactoryApi = {
  getFactoryList: post('api/qel_SF_Factory_Info/page'),
  postAddFactory: post('api/qel_SF_Factory_Reservation/addReservation'),
  postUserApplyList: post('api/qel_SF_Factory_Reservation/userReservationList'),
  posRreservationDetail: post('api/qel_SF_Factory_Reservation/reservationDetail'),
  postFactoryAccess: post('api/qel_SF_Factory_Reservation/prjReservationCarList'),
  postPromptText: post('api/SystemPageRemind/SystemPageRemindQuery'),
  postSetDeviceId: post('api/qel_IOT/iOT_HumTemDeviceDataByDeviceId'),
  postAddFeekback: post('api/QelSysFeekbackProblem/AddFeekbackProblem'),
  getFactoryListALL: get('api/SmartFactoryCommon/GetFactoryList'),

  getSchedulingList: post('api/qel_SF_Area_Info/areaSchedulingList'),
  postScheduling: post('api/qel_SF_Area_Info/applyForRegionRent'),
  getNewId: get('api/Common/GetNewId'),
  getDateRange: post('api/qel_SF_Factory_Info/getDateRange'),
  getAreaList: get('api/qel_SF_Area_Info/getAreaList'),
  setImgs: post('api/SmartFactoryCommon/UploadFiles'),
  delImgs: post('api/SmartFactoryCommon/DeleteFiles'),
  postSchedulingInfo: post('api/qel_SF_Area_Info/getSchedulingInfo'),
  cancelSchedulingInfo: post('api/qel_SF_Area_Info/cancelScheduling'),

  postDeviceList: post('api/qel_SF_Area_Info/equipmentRentList'),
  postDeviceDetails: post('api/qel_SF_Area_Info/getEquipmentInfo'),
  postDeviceRentAdd: post('api/qel_SF_Area_Info/addEquipmentRent'),
  postDeviceRentEnd: post('api/qel_SF_Area_Info/endEquipmentRent'),
  getDeviceList: post('api/qel_SF_Area_Info/personnelUsageRecords'),
  postSchedulingDetails: post('api/qel_SF_Area_Info/schedulingRentPlanView'),
  postFactoryAreaInfo: post('api/qel_SF_Area_Info/factoryAreaInfo'),
}

/*
 * Binds server paths to names, so that a page passes only the fields of a call. `post` keeps a
 * path and returns a function that hands its argument to `$http.post`; `$httpApi` is a table of
 * such functions, with an upload and a GET written out. Nothing is sent until an entry is called.
 * No entry gives a `baseURL`, so all go to the "API" address, and token, refresh, toasts and
 * `CallFailure` come from `$http`. `Data` is the caller's claim, which nothing checks. A name may
 * differ from its path: `planRequireEdit` calls `UpdatePlanRequire`.
 */
import { $http } from './http'
import type { UploadOptions } from './http'

/** A server call with a name of its own, to which its fields are given. */
export const post =
  (method: string) =>
  <Data>(data?: object) =>
    $http.post<Data>({ method, data })

/** The server calls that have a name: each takes the fields of its call. */
export const $httpApi = {
  planRequireList: post('api/ConstructionPlan/PlanRequireList'),
  planRequireAdd: post('api/ConstructionPlan/PlanRequireAdd'),
  planRequireInfo: post('api/ConstructionPlan/PlanRequireInfo'),
  planRequireDelete: post('api/ConstructionPlan/PlanRequireDelete'),
  planRequireEdit: post('api/ConstructionPlan/UpdatePlanRequire'),
  prjRequirementsList: post('api/Project/PrjRequirementsList'),
  copyPrjRequire: post('api/ConstructionPlan/CopyPrjRequire'),
  imgRequireList: post('api/ConstructionPlan/ImgRequireList'),
  imgRequireAdd: post('api/ConstructionPlan/ImgRequireAdd'),
  imgRequireDelete: post('api/ConstructionPlan/ImgRequireDelete'),
  imgRequireDetail: post('api/ConstructionPlan/PlanImgRequireDetail'),
  imgRequireUpdate: post('api/ConstructionPlan/ImgRequireUpdate'),

  prjInforDataGatherr: post('api/Project/PrjGatherPartList'),
  addPrjDataGather: post('api/Project/AddPrjDataGather'),
  updatePrjDataGather: post('api/Project/UpdateGatherPartPartName'),
  deletePrjDataGather: post('api/Project/DeletePrjGatherPart'),
  prjGatherPartTemplate: post('api/Project/PrjGatherPartTemplate'),
  usePrjGatherPartTemplate: post('api/Project/UsePrjGatherPartTemplate'),
  getDetectionDataDetail: post('api/Project/GetDetectionDataDetail'),
  prjGatherPartDetailList: post('api/Project/PrjGatherPartDetailList'),
  prjGatherPartDetail: post('api/Project/PrjGatherPartDetail'),
  // Written out because `post` sends JSON and takes no files. The fields travel in the form beside
  // the files, as texts with capital first letters, together with `TextList`, which is "[]" unless
  // `data` brings its own. `fileShow` is not set, so an empty or undefined `file` is not refused:
  // the form then goes out without files.
  addPrjGatherPartImg: <Data>(file: UploadOptions['file'], data: object) =>
    $http.urlFileUpload<Data>({ method: 'api/Project/AddPrjGatherPartImg', file, data }),
  constructionImgDetele: post('api/WorkOrder/ConstructionImgDetele'),
  updatePrjGatherPart: post('api/Project/UpdatePrjGatherPart'),

  postBomList: post('api/qel_Hr_Model_Bom/noCheckBomListPage'),
  postProcessingList: post('api/qel_Hr_Model_Bom/serviceBomListPage'),
  postAddProcessing: post('api/qel_Hr_Model_Bom/addQelEqModelBomList'),
  postDelProcessing: post('api/qel_Hr_Model_Bom/deleteServiceBomById'),
  postUpdateProcessing: post('api/qel_Hr_Model_Bom/UpdateQelEqServiceBom'),
  postProcessingDetaile: post('api/qel_Hr_Model_Bom/serviceBomDetaile'),
  postProcessingBomImg: post('api/qel_Hr_Model_Bom/addQelEqServiceBomImg'),
  delProcessingBomImg: post('api/WorkOrder/ConstructionImgDetele'),
  postUpdateBomDetaile: post('api/qel_Hr_Model_Bom/updateServiceBomDetaile'),

  // Being a GET, it passes through `repeatable`, which the POST entries do not. It has no fields,
  // so the address goes out without a "?". Its path is not among the token-free ones: without a
  // stored token it fails before anything is sent.
  getVerifyToken: <Data>() => $http.get<Data>({ method: 'api/baiDuAI/getVerifyToken' }),
  saveResultBaiDuAI: post('api/baiDuAI/saveResult'),

  myGroupMaster: post('api/AddressBookGroup/MyGroupMaster'),
  newCrmCustomerListByGroup: post('api/AddressBookGroup/NewCrmCustomerListByGroup'),
  myWorkMateList: post('api/AddressBookGroup/MyWorkMateList'),
  deleteCrmCustomerGroup: post('api/AddressBookGroup/DeleteCrmCustomerGroup'),
  addNewCrmCustomerListToGroup: post('api/AddressBookGroup/AddNewCrmCustomerListToGroup'),
  addCrmCustomerToGroup: post('api/AddressBookGroup/AddCrmCustomerToGroup'),
  dissolutionCrmCustomerGroup: post('api/AddressBookGroup/dissolutionCrmCustomerGroup'),
  myCrmCustomerList: post('api/AddressBookGroup/MyCrmCustomerList'),
  cancelCrmCustomerConnection: post('api/AddressBookGroup/CancelCrmCustomerConnection'),
  externalCallCrm: post('api/AddressBookGroup/ExternalCallCrm'),
  addCrmCustomerConnection: post('api/AddressBookGroup/AddCrmCustomerConnection'),
  addCrmCustomerToMultipleGroup: post('api/AddressBookGroup/AddCrmCustomerToMultipleGroup'),
  myCrmCustomerGroup: post('api/AddressBook/MyCrmCustomerGroup'),
  newCrmCustomerDetail: post('api/AddressBook/NewCrmCustomerDetail'),
  myWorkmateDetail: post('api/AddressBook/MyWorkmateDetail'),
  newCrmCustomerList: post('api/AddressBook/NewCrmCustomerList'),
  iDeleteCrmCustomer: post('api/Equipment/IDeleteCrmCustomer'),
  addSignForContacts: post('api/qel_Epoxy_PrjInfo/addSignForContacts'),
}

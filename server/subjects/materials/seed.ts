/*
 * Fills the store with sample materials, each with a data sheet. The catalogue is kept as text,
 * one material to a line, and seed takes the lines apart in order, adds a record for each and then
 * hands it to addDataSheet. That order matters, because the sheet is named and linked by the id
 * that the record gets when it is added.
 */
import type { Material } from '@/features/materials/records'
import { daysFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'

/**
 * Keyed by the brand as the catalogue below spells it. 其他品牌 has no entry, so its materials are
 * added with corpName undefined.
 */
const suppliers: Record<string, string> = {
  海固: '海固涂料有限公司',
  蓝盾: '蓝盾化学品有限公司',
  东科: '东科机电器材有限公司',
  恒泰: '恒泰密封件有限公司',
}

/** Name, size or grade, type, brand, reference price and what it is for. */
const catalogue = `
推力轴承 | 29434E | 轴承 | 东科 | 3860元/套 | 立式泵和立式电机的推力轴承，承受轴向载荷
机械密封 | φ120 碳化硅 | 密封材料 | 恒泰 | 2450元/套 | 集装式，适用于含沙海水
锂基润滑脂 | 2号 15kg | 润滑油脂 | 蓝盾 | 420元/桶 | 滚动轴承通用，工作温度-20至120℃
环氧富锌底漆 | 20kg 双组份 | 防腐涂料 | 海固 | 680元/桶 | 干膜锌含量不低于80%
环氧云铁中间漆 | 25kg | 防腐涂料 | 海固 | 590元/桶 | 与富锌底漆和聚氨酯面漆配套
聚氨酯面漆 | 20kg 海蓝 | 防腐涂料 | 蓝盾 | 760元/桶 | 耐候，适用于海洋大气区
无缝钢管 | φ219×8 20# | 紧固件 | 其他品牌 | 5200元/吨 | 输送流体用
金属缠绕垫片 | DN200 PN16 | 密封材料 | 恒泰 | 38元/片 | 带内外环，石墨填料
高强螺栓 | M24×120 8.8级 | 紧固件 | 东科 | 9.5元/套 | 配螺母和两片平垫
不锈钢焊条 | A302 φ3.2 | 焊接材料 | 东科 | 86元/千克 | 异种钢焊接和堆焊过渡层
着色渗透探伤剂 | DPT-5 500ml | 焊接材料 | 其他品牌 | 45元/套 | 清洗、渗透、显像三件
环氧浇注垫块 | 双组份 20kg | 环氧垫块 | 海固 | 1980元/套 | 主机和齿轮箱安装找正
深沟球轴承 | 6316-2Z/C3 | 轴承 | 东科 | 320元/套 | 电机轴承
黄砂 | 中粗 干燥 | 防腐涂料 | 其他品牌 | 120元/吨 | 开放式喷砂除锈和基础灌浆
骨架油封 | 120×150×12 氟橡胶 | 密封材料 | 恒泰 | 56元/只 | 耐温200℃
低温环氧浇注垫块 | 双组份 20kg 冬用 | 环氧垫块 | 海固 | 2160元/套 | 机座温度低于13℃时使用
环氧液灌填料 | 双组份 25kg | 环氧垫块 | 蓝盾 | 2380元/套 | LNG罐鞍座和大间隙基座的灌注
环氧艉管填料 | 双组份 15kg | 环氧垫块 | 东科 | 1740元/套 | 艉管和舵承套的固定`

export function seed(store: Store) {
  // trim drops the line break after the opening quote, which would otherwise yield an empty first
  // material. Codes follow the order of the lines, from CL0001 for the first to CL0018 for the
  // last, so a line put in between shifts the codes after it.
  for (const [index, line] of catalogue.trim().split('\n').entries()) {
    // The parts are known by position alone: each line needs all six, in this order, with a space
    // on both sides of the bar.
    const [materialName, materialSpec, materialType, materialBrand = '', refPrice, materialDesc] =
      line.split(' | ')
    const material = store.materials.add({
      materialCode: `CL${String(index + 1).padStart(4, '0')}`,
      materialName,
      materialSpec,
      materialType,
      materialBrand,
      refPrice,
      materialDesc,
      corpName: suppliers[materialBrand],
      coverUrl_T: '/static/online/material.png',
    })
    addDataSheet(store, material)
  }
}

/**
 * Writes the document from the material's own fields, so the sheet can't differ from the record.
 * keepDocument gives the path under which the file is listed.
 */
function addDataSheet(store: Store, material: Required<Material>) {
  const { id: materialId, materialName, materialType, materialSpec, materialBrand, materialDesc } = material
  const title = `${materialName}产品说明书`
  const lines = [`类型：${materialType}`, `规格：${materialSpec}`, `品牌：${materialBrand}`, '', materialDesc]
  store.materialFiles.add({
    materialId,
    fileName: `${title}.pdf`,
    fileType: '.pdf',
    filePath: keepDocument(store, `material-${materialId}.pdf`, title, lines),
    createTime: daysFromNow(-120),
  })
}

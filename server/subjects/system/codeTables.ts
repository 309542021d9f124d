/*
 * Holds the code tables of the program, each a list of codes with the text shown for them. Two
 * small builders turn short texts into these items: coded reads the code from the entry itself,
 * numbered derives it from the position. Codes are strings in both cases. Other code compares
 * records with such codes directly, as the dashboard does with the states of work orders, so a
 * text may be reworded freely but a code may not be reassigned.
 */
import type { DictItem } from '@/core/records'

/** Entries whose codes have a meaning in records: "3 待交付". */
const coded = (...entries: string[]): DictItem[] =>
  entries.map((entry) => {
    // The first space ends the code and the remaining words are joined again, so a text may
    // contain spaces itself: "1 a b" gives code "1" and value "a b". An entry without a space
    // would become a code with an empty text.
    const [code = '', ...words] = entry.split(' ')
    return { code, value: words.join(' ') }
  })

/** Entries that are stored as their text, or whose order is all that counts: codes 1, 2, 3 … */
const numbered = (...values: string[]): DictItem[] =>
  values.map((value, index) => ({ code: String(index + 1), value }))

/**
 * In a numbered table, a new value belongs at the end: inserted earlier, it shifts the codes of
 * all that follow. In photograph_count the value "5" has code "4", so the two must not be
 * confused. The lists spread into code_nation count on as one, which gives 傈僳族 code "20". Codes
 * mean something only within their table: 施工中 is "1" in A003 but "2" in HY001, and the staff board
 * relies on both. A1003 repeats A003 after "999 全部", so a new state belongs in both. A new type in
 * A002 counts as kind 99 on the dashboard until it is added to its kinds.
 */
export const codeTables: Record<string, DictItem[]> = {
  // Projects
  A002: coded(
    '1 泵维修',
    '2 风机维修',
    '3 管道维修',
    '4 防腐工程',
    '5 防锈涂装',
    '6 环保工程',
    '7 缺陷修复',
    '8 设备防护',
    '9 其他维修',
    '10 船舶环氧',
    '11 电泳涂装',
    '12 电机维修',
  ),
  A003: coded(
    '0 立项',
    '1 施工中',
    '2 完工',
    '3 待交付',
    '4 已拒绝',
    '5 已签收',
    '6 中止',
    '7 返修',
    '8 暂停',
    '9 关闭',
  ),
  A007: coded('1 项目管理', '2 施工管理', '3 施工人员', '4 项目监理'),
  A008: coded('1 银行打款', '2 商务兑换', '3 现金'),
  A009: numbered('差旅费', '住宿费', '餐饮费', '运输费', '设备租赁费', '检测费', '外协加工费', '保险费'),
  A1003: coded(
    '999 全部',
    '0 立项',
    '1 施工中',
    '2 完工',
    '3 待交付',
    '4 已拒绝',
    '5 已签收',
    '6 中止',
    '7 返修',
    '8 暂停',
    '9 关闭',
  ),
  A1004: coded('0 未开票', '1 部分开票', '2 全部开票'),
  A1005: coded('0 未回款', '1 部分回款', '2 全部回款'),
  A1006: coded('1 有售后', '2 已逾期'),
  file_type: coded('1 其他', '2 施工方案', '4 验收报告', '8 委托单合同'),
  pjt_suspend: numbered('客户取消委托', '设备报废', '合同终止', '施工条件不具备', '其他'),
  pjt_pause: numbered('等待备件', '等待客户确认', '天气原因', '现场停工', '人员调配', '其他'),

  // Work plans and work orders
  A004: coded('0 退单', '1 未开始', '2 未打卡', '3 进行中', '4 完成', '5 关闭', '6 已停卡'),
  A1008: coded('0 待派工', '1 未开始', '2 施工中', '3 已完成'),
  WorkReturn: numbered('时间冲突', '身体不适', '距离太远', '技能不符', '其他'),
  detection_ask: numbered('拆卸检查', '清洗除锈', '尺寸测量', '零件修复', '装配调试', '试运行', '现场清理'),
  img_ask: numbered('施工前全貌', '设备铭牌', '拆卸过程', '损坏部位', '修复后', '装配完成', '施工后全貌'),
  photograph_require: numbered('施工前', '施工中', '施工后', '设备铭牌', '损坏部位', '安全措施'),
  photograph_count: numbered('1', '2', '3', '5', '9'),
  Conclusion_Handling: numbered('继续使用', '修复', '更换', '报废'),

  // Materials
  mateerial_unit: numbered('个', '件', '套', '台', '米', '千克', '升', '桶', '箱', '卷', '吨'),
  material_classify: numbered('环氧垫块', '防腐涂料', '密封材料', '轴承', '紧固件', '焊接材料', '润滑油脂'),
  material_brand: numbered('海固', '蓝盾', '东科', '恒泰', '其他品牌'),

  // Epoxy chocking
  HY001: coded('1 立项', '2 施工中', '3 完工', '4 暂停', '5 中止'),
  HY002: coded(
    '1 待接单',
    '2 已接单',
    '3 已出发',
    '4 已抵达',
    '5 施工中',
    '6 施工完成',
    '7 报验完成',
    '8 暂停',
  ),
  HY003: coded('1 低温', '2 普通'),
  HY005: coded('1 签收中', '2 已签收', '3 未发起', '4 已拒绝'),
  HY006: coded('0 待接单', '1 已接单', '2 已拒单', '3 施工中', '4 已完成', '5 已关闭', '6 已停卡'),
  HY009: coded('1 其他', '2 施工方案', '4 验收报告', '8 委托单合同'),
  HY018: coded(
    '1 主机',
    '2 齿轮箱',
    '3 发电机',
    '4 艉管',
    '5 舵承',
    '6 锚绞机',
    '7 舵机',
    '8 LNG罐',
    '9 伸缩推',
    '10 消防泵',
    '11 中间轴承',
    '12 绞缆机',
    '99 其他',
  ),
  MinRigidity: numbered('巴氏硬度 35', '巴氏硬度 40', '巴氏硬度 45'),
  epoxy_weather: numbered('晴', '多云', '阴', '雨', '雪'),
  epoxy_curing: numbered('自然固化', '加热固化'),
  epoxy_surface: numbered('除油', '除锈', '吹灰', '涂脱模剂'),

  // People
  code_sex: coded('1 男', '2 女'),
  code_nation: numbered(
    ...'汉族 蒙古族 回族 藏族 维吾尔族 苗族 彝族 壮族 布依族 朝鲜族 满族 侗族 瑶族 白族 土家族 哈尼族 哈萨克族 傣族 黎族'.split(
      ' ',
    ),
    ...'傈僳族 佤族 畲族 高山族 拉祜族 水族 东乡族 纳西族 景颇族 柯尔克孜族 土族 达斡尔族 仫佬族 羌族 布朗族 撒拉族'.split(
      ' ',
    ),
    ...'毛南族 仡佬族 锡伯族 阿昌族 普米族 塔吉克族 怒族 乌孜别克族 俄罗斯族 鄂温克族 德昂族 保安族 裕固族 京族'.split(
      ' ',
    ),
    ...'塔塔尔族 独龙族 鄂伦春族 赫哲族 门巴族 珞巴族 基诺族'.split(' '),
  ),
  certificate_tytpe: numbered('居民身份证', '护照', '港澳居民来往内地通行证', '台湾居民来往大陆通行证'),
  code_education: numbered('初中及以下', '高中', '中专', '大专', '本科', '硕士研究生', '博士研究生'),
  academic_degree: numbered('无', '学士', '硕士', '博士'),
  contacts_relation: numbered('配偶', '父母', '子女', '兄弟姐妹', '朋友', '同事'),
  address_type: numbered('家', '公司', '其他'),
  code_industry: coded(
    '1 船舶修造',
    '2 石油化工',
    '3 电力能源',
    '4 钢铁冶金',
    '5 水泥建材',
    '6 造纸印刷',
    '7 食品饮料',
    '8 水务环保',
    '9 机械制造',
    '10 港口物流',
    '11 其他',
  ),
  code_bank: numbered(
    '中国工商银行',
    '中国农业银行',
    '中国银行',
    '中国建设银行',
    '交通银行',
    '中国邮政储蓄银行',
    '招商银行',
    '中信银行',
    '浦发银行',
    '兴业银行',
  ),
  certificate_type: numbered(
    '焊工证',
    '电工证',
    '高处作业证',
    '起重机械作业证',
    '有限空间作业证',
    '钳工技能等级证',
    '安全员证',
  ),
  org_type: numbered('政府部门', '行业协会', '培训机构', '企业'),
  validity_type: numbered('长期有效', '固定期限'),
  insurance_type: numbered('工伤保险', '意外伤害保险', '雇主责任险', '医疗保险', '养老保险'),
  physical_type: coded('1 医疗性体检', '2 入职体检', '3 健康体检'),
  conclusion_type: coded('1 未见异常', '2 复查', '3 疑似职业病', '4 职业禁忌症', '5 其他疾病或异常'),

  // Photos: why one is marked down
  stop: coded('1 照片模糊', '2 内容不符', '3 角度不当', '4 光线不足', '5 重复上传', '99 其它'),

  // Factory
  'SmartFactory-ReasonEntry': numbered('商务洽谈', '设备维修', '参观考察', '培训学习', '面试', '其他'),
  emission_standard: coded('1 国六', '2 国五', '3 国四', '4 国三', '5 新能源'),
  equipment_market: numbered('空压机', '喷砂机', '焊机', '液压扳手', '升降平台', '发电机', '检测仪器'),
  switchAir: coded('1 制冷', '2 制热', '3 除湿'),
}

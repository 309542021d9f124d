export type Sample = 'bearing.jpg' | 'gauge.jpg' | 'hull.jpg' | 'motor.jpg' | 'pump.jpg' | 'pumpStart.mp4'
export type Writer = 'manager' | 'constructionManager' | 'worker' | 'secondWorker'

interface WrittenQuestion {
  type: 1 | 2 | 3
  content: string
  options: string[]
  /** The numbers of the right options. */
  right: number[]
  attached?: Sample[]
}

interface WrittenPoint {
  category: string
  content: string
  writer: Writer
  attached?: Sample[]
  questions: WrittenQuestion[]
}

const single = (
  content: string,
  options: string[],
  right: number,
  ...attached: Sample[]
): WrittenQuestion => ({
  type: 1,
  content,
  options,
  right: [right],
  attached,
})
const multiple = (content: string, options: string[], right: number[]): WrittenQuestion => ({
  type: 2,
  content,
  options,
  right,
})
const isTrue = (content: string, answer: boolean): WrittenQuestion => ({
  type: 3,
  content,
  options: ['正确', '错误'],
  right: [answer ? 1 : 2],
})

export const published: WrittenPoint[] = [
  {
    category: '机械检修',
    content: '滚动轴承热装时，加热温度一般控制在80～100℃，最高不超过120℃，严禁用明火直接加热。',
    writer: 'constructionManager',
    attached: ['bearing.jpg'],
    questions: [
      single('滚动轴承热装时，加热温度最高不应超过多少？', ['80℃', '120℃', '160℃', '200℃'], 2, 'bearing.jpg'),
      isTrue('为了赶工期，可以用氧乙炔火焰直接加热轴承后装配。', false),
    ],
  },
  {
    category: '安全作业',
    content: '进入有限空间必须先通风、再检测、后作业，氧含量应在19.5%～23.5%之间，作业期间外面须有专人监护。',
    writer: 'manager',
    questions: [
      single(
        '进入有限空间作业的正确顺序是？',
        ['先检测、再作业、后通风', '先通风、再检测、后作业', '先作业、再通风、后检测'],
        2,
      ),
      single('有限空间内氧含量的合格范围是？', ['15%～19.5%', '19.5%～23.5%', '23.5%～30%'], 2),
      isTrue('有限空间内的作业时间很短时，外面可以不设监护人。', false),
    ],
  },
  {
    category: '机械检修',
    content: '联轴器找正时，用百分表在0°、90°、180°、270°四个位置测量径向和轴向偏差，调整后须重新测量。',
    writer: 'worker',
    attached: ['gauge.jpg'],
    questions: [
      multiple('联轴器找正时需要测量哪些偏差？', ['径向偏差', '油位偏差', '轴向偏差', '温度偏差'], [1, 3]),
    ],
  },
  {
    category: '电气维修',
    content: '在电气设备上工作前，应依次停电、验电、装设接地线，再悬挂标示牌和装设遮栏。',
    writer: 'constructionManager',
    questions: [
      single(
        '停电之后、装设接地线之前，必须先做什么？',
        ['悬挂标示牌', '验电', '拆除遮栏', '测量绝缘电阻'],
        2,
      ),
      multiple('下列哪些属于保证安全的技术措施？', ['停电', '验电', '装设接地线', '工作票制度'], [1, 2, 3]),
    ],
  },
  {
    category: '机械检修',
    content: '法兰螺栓应对角、均匀地紧固，分2～3次达到规定力矩，避免垫片受力不均而泄漏。',
    writer: 'worker',
    questions: [
      single(
        '法兰螺栓的正确紧固方法是？',
        ['按顺时针方向一次拧紧', '先拧紧一侧再拧紧另一侧', '对角均匀、分次拧紧'],
        3,
      ),
    ],
  },
  {
    category: '防腐施工',
    content: '涂装时，钢板表面温度应高于露点温度3℃以上，空气相对湿度不应高于85%。',
    writer: 'secondWorker',
    attached: ['hull.jpg'],
    questions: [
      single('涂装时，钢板表面温度应至少高于露点温度多少？', ['1℃', '3℃', '10℃'], 2),
      isTrue('空气相对湿度达到90%时，可以照常进行涂装施工。', false),
    ],
  },
  {
    category: '安全作业',
    content: '在坠落高度基准面2m及以上进行的作业称为高处作业，应系挂安全带，并做到高挂低用。',
    writer: 'manager',
    questions: [
      single('坠落高度基准面多高及以上的作业称为高处作业？', ['1.5m', '2m', '3m', '5m'], 2),
      isTrue('安全带应高挂低用。', true),
    ],
  },
  {
    category: '机械检修',
    content: '离心泵启动前应盘车、灌泵排气、检查油位，关闭出口阀启动，转速稳定后再缓慢打开出口阀。',
    writer: 'constructionManager',
    attached: ['pump.jpg', 'pumpStart.mp4'],
    questions: [
      multiple(
        '离心泵启动前应确认哪些事项？',
        ['盘车无卡涩', '泵内已灌液排气', '出口阀全开', '油位正常'],
        [1, 2, 4],
      ),
      isTrue('离心泵可以在没有液体的情况下长时间运转。', false),
    ],
  },
  {
    category: '环氧浇注',
    content: '浇注环氧垫片前，应清除浇注面上的油污、水分和锈迹；浇注时从一侧连续注入，让空气从另一侧排出。',
    writer: 'worker',
    questions: [
      single('环氧垫片应怎样注入？', ['从四周同时注入', '从一侧连续注入', '分多次、间隔一天注入'], 2),
      multiple('浇注前应从浇注面上清除什么？', ['油污', '水分', '锈迹'], [1, 2, 3]),
    ],
  },
  {
    category: '安全作业',
    content: '气焊、气割时，乙炔瓶与氧气瓶的间距不应小于5m，两者与动火点的间距均不应小于10m。',
    writer: 'secondWorker',
    questions: [
      single('乙炔瓶与氧气瓶的间距不应小于多少？', ['2m', '5m', '8m'], 2),
      single('乙炔瓶与动火点的间距不应小于多少？', ['5m', '8m', '10m'], 3),
    ],
  },
  {
    category: '电气维修',
    content: '测量380V电动机绕组的绝缘电阻时，使用500V兆欧表，绝缘电阻不应低于0.5MΩ。',
    writer: 'worker',
    attached: ['motor.jpg'],
    questions: [
      single('380V电动机绕组的绝缘电阻不应低于多少？', ['0.05MΩ', '0.1MΩ', '0.5MΩ'], 3, 'motor.jpg'),
    ],
  },
  {
    category: '防腐施工',
    content:
      '钢材喷砂除锈达到Sa2½级时，表面无可见的油脂、氧化皮、铁锈和旧涂层，只允许残留点状或条状的轻微色斑。',
    writer: 'secondWorker',
    questions: [isTrue('喷砂除锈达到Sa2½级的钢材表面，可以留有成片的氧化皮。', false)],
  },
  {
    category: '环氧浇注',
    content: '环氧垫片固化后应检查硬度，达到材料说明书的要求后，才能拆除挡板和紧固地脚螺栓。',
    writer: 'constructionManager',
    questions: [isTrue('环氧垫片表面不粘手后，就可以紧固地脚螺栓。', false)],
  },
  {
    category: '安全作业',
    content: '起重吊装时，指挥信号不明、超过额定载荷、吊物上站人时不得起吊，吊物下方严禁站人。',
    writer: 'manager',
    questions: [
      multiple(
        '遇到下列哪些情况不得起吊？',
        ['指挥信号不明', '吊物捆绑牢固', '超过额定载荷', '吊物上站人'],
        [1, 3, 4],
      ),
    ],
  },
]

/** Written by users, and not audited yet. */
export const submitted: WrittenPoint[] = [
  {
    category: '防腐施工',
    content: '涂层实干后用磁性测厚仪测量干膜厚度，测量前应先用标准片校准仪器。',
    writer: 'secondWorker',
    questions: [
      isTrue('涂层未干时，可以用磁性测厚仪测量干膜厚度。', false),
      single('测量干膜厚度前，应先做什么？', ['打磨涂层', '用标准片校准仪器', '再涂一遍面漆'], 2),
      isTrue('干膜厚度只需在一个点上测量。', true),
    ],
  },
  {
    category: '安全作业',
    content: '脚手架搭设完成后应经验收合格并挂牌，才能使用。',
    writer: 'worker',
    questions: [isTrue('未挂合格牌的脚手架，只要看上去牢固就可以使用。', false)],
  },
  {
    category: '电气维修',
    content: '在潮湿场所使用手持电动工具时，应接入额定剩余动作电流不大于30mA的漏电保护器。',
    writer: 'constructionManager',
    questions: [
      single('漏电保护器的额定剩余动作电流不应大于多少？', ['30mA', '100mA', '300mA'], 1),
      isTrue('漏电保护器跳闸后，可以将其短接继续使用。', false),
    ],
  },
  {
    category: '机械检修',
    content: '拆卸水泵前应做好装配标记，拆下的零件按顺序摆放，配合面不得直接接触地面。',
    writer: 'worker',
    attached: ['pump.jpg'],
    questions: [
      multiple(
        '拆卸水泵时，下列哪些做法是正确的？',
        ['做好装配标记', '零件按顺序摆放', '用铁锤直接敲击配合面'],
        [1, 2],
      ),
    ],
  },
]

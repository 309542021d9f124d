import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { addTeamGroups, joinTeam } from '../team/members'

const projects = [
  { prjName: '6.4万吨散货船主机环氧浇注', prjStatus: '3', ownerCompany: '东礁船厂有限公司', created: -61 },
  { prjName: '风电安装船锚绞机环氧浇注', prjStatus: '2', ownerCompany: '海岳重工船坞有限公司', created: -28 },
  {
    prjName: '1.1万方LNG加注船罐体环氧液灌',
    prjStatus: '1',
    ownerCompany: '青澜湾船舶修造有限公司',
    created: -12,
  },
]

export function seed(store: Store, people: People) {
  for (const { created, ...project } of projects) {
    const createTime = daysFromNow(created)
    const date = createTime.slice(0, 10).replaceAll('-', '')
    const { id: prjId } = store.epoxyProjects.add({
      ...project,
      prjCode: `HY${date}`,
      entrustCompany: project.ownerCompany,
      contractCode: `HT${date}`,
      worksAreaCompany: people.company.corpName,
      worksAreaId: people.company.corpId,
      createBy: people.manager.id,
      createTime,
      planDeliverTime: daysFromNow(created + 70),
    })
    store.epoxyConfigurations.add({ prjId, prjOpenStatus: 1 })
    addTeamGroups(store, prjId)
    joinTeam(store, prjId, people.manager.id, '1')
    joinTeam(store, prjId, people.constructionManager.id, '2')
  }
}

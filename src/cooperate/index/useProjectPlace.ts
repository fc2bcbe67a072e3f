import { quietly } from '@/api/failure'
import { map } from '@/api/map'
import { track } from '@/api/track'
import { pickPlace } from '@/components/place/pickPlace'
import { fullAddress } from '@/components/place/place'
import type { TreeNode } from '@/components/tree/paths'
import { pickPath } from '@/components/tree/pickPath'
import { filingRegionsOf, regions } from '@/components/tree/sources'
import { useTask } from '@/composables/actions/useTask'
import { noteTopPage } from '@/navigation/navigate'
import { confirm, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import { noPlace, OWN_PROJECT, type Project } from '../project'

/** Province and city by their names; a municipality is named once. */
function idsIn(tree: TreeNode[], [province, city]: string[]) {
  const top = tree.find(({ text }) => text === province)
  return { pro_province_id: top?.value ?? '', pro_city_id: top?.children?.find(({ text }) => text === city)?.value ?? '' }
}

/** Where the project is. A company that was chosen first takes public tenders only where it has filed. */
export function useProjectPlace(project: Project, companyId: number) {
  let newest = 0
  let search: Promise<unknown> = Promise.resolve()
  let filed: Promise<TreeNode[]> | undefined

  const filedRegions = () =>
    (filed ??= filingRegionsOf(companyId)
      .load()
      .catch((error) => {
        filed = undefined
        throw error
      }))
  const needsFiling = () => Boolean(companyId) && project.company_type !== OWN_PROJECT
  const offered = () => (needsFiling() ? filedRegions() : regions.load())

  async function hasFiledIn(area: string) {
    const isOnTop = noteTopPage()
    const filed = await filedRegions()
    const isFiled = filed.some(({ text, children = [] }) => [text, ...children.map((each) => each.text)].includes(area))
    if (!isFiled && isOnTop()) confirm({ content: `该企业暂未在‘${area}’备案，请重新选择`, notice: true })
    return isFiled
  }

  /** A place from a draft or a search may be one where the company has not filed. */
  let isChecked = !project.address_.length

  async function checkFiling() {
    if (isChecked) return
    const isOpen = !needsFiling() || (await hasFiledIn(project.address_.at(-1)!))
    if (!isOpen && !isChecked) take({ company_address: '' })
    isChecked = true
  }

  /** Looks the point up, for the place that the project has now. */
  async function findPoint() {
    const mine = ++newest
    const found = await map.geo(project.company_address)
    if (mine !== newest || !found) return
    const [pro_longitude = '', pro_latitude = ''] = found.location.split(',')
    Object.assign(project, { pro_longitude, pro_latitude, locTabIndex: 1 })
  }

  function take(place: Partial<Project>) {
    newest++
    isChecked = true
    Object.assign(project, noPlace(), place)
  }

  async function pickRegion(tree: TreeNode[]) {
    const path = await pickPath({
      title: '项目地点',
      note: needsFiling() ? '仅可选择该企业已备案的地区' : '',
      source: { load: async () => tree },
      value: project.pro_city_id || project.pro_province_id,
      anyLevel: true,
    })
    if (!path) return
    const [province, city] = path
    take({
      company_address: path.map(({ text }) => text).join(''),
      address_: path.map(({ text }) => text),
      pro_province_id: province?.value ?? '',
      pro_city_id: city?.value ?? '',
    })
    if (province) search = quietly(findPoint())
    track({
      event_name: 'location_select',
      company_type: project.company_type,
      province_id: project.pro_province_id,
      city_id: project.pro_city_id,
      province_name: province?.text ?? '',
      city_name: city?.text ?? '',
    })
  }

  async function pickOnMap() {
    const { pro_longitude: lng, pro_latitude: lat, company_address: name } = project
    const place = await pickPlace({ lng, lat, name }, { content: '便于精准您选择项目地点' })
    if (!place) return
    const { province, city } = place
    const names = province === city ? [province] : [province, city]
    if (companyId && !(await hasFiledIn(city))) return
    take({
      company_address: fullAddress(place),
      address_: names,
      pro_province_id: place.province_id,
      pro_city_id: place.city_id,
      pro_area_id: place.area_id,
      pro_longitude: String(place.lng),
      pro_latitude: String(place.lat),
    })
  }

  const { run: choose } = useTask(async () => {
    const tree = await withLoading('加载中', offered)
    if (!tree.length) return toast('企业未在任何地区备案')
    return () => (project.company_address && project.locTabIndex === 2 ? pickOnMap() : pickRegion(tree))
  })

  return {
    choose,
    clear: () => take({ company_address: '' }),
    /** Completes a place of which only the names are known. */
    async complete() {
      if (!project.address_.length) return
      search = quietly(checkFiling())
      await search
      if (!project.address_.length || project.pro_latitude) return
      search = quietly(findPoint())
      const { pro_province_id, pro_city_id } = idsIn(await regions.load(), project.address_)
      if (!project.pro_province_id) Object.assign(project, { pro_province_id, pro_city_id })
    },
    /** Once the point is known, or can't be. Nobody goes on with a place that could not be checked. */
    async found() {
      await search
      await checkFiling()
    },
  }
}

import { together } from '@/api/failure'
import { askText } from '@/components/form/askText'
import { useTask } from '@/composables/actions/useTask'
import type { ChosenCategories, SoldGoods } from '@/mall/endpoints/soldGoods'
import { noteTopPage, openPage } from '@/navigation/navigate'
import { openSheet, toast } from '@/screen/feedback'
import { withLoading } from '@/screen/loading'
import type { Side } from '../sides'
import CategorySheet from './CategorySheet.vue'
import LabelSheet from './LabelSheet.vue'
import { changesOf, isSound, specFields, type SpecField } from './specs'

declare module '@/composables/records/useChanges' {
  interface Topics {
    soldGoods: true
  }
}

export type GoodsWork = 'shelve' | 'unshelve' | 'price' | 'stock' | 'sort' | 'label'

const numbersIn = (ids: string) =>
  String(ids ?? '')
    .split(',')
    .filter(Boolean)
    .map(Number)

/** Categories that goods have none of stay out, so that saving leaves them alone. */
function categoriesOf({ cate_id, store_cate_id }: SoldGoods): ChosenCategories {
  const known = { cate_id: numbersIn(cate_id), store_cate_id: numbersIn(store_cate_id) }
  return Object.fromEntries(Object.entries(known).filter(([, ids]) => ids.length))
}

/** The store that all of them are from, if any. */
function storeOf(goods: SoldGoods[]) {
  const [store = 0, ...others] = new Set(goods.map(({ relation_id }) => relation_id))
  return others.length ? 0 : store
}

/**
 * Carries out what those who sell tap on their goods, on one or on many at once; `changed` hears of it once the server
 * has answered, and whether it has agreed. What is set for many begins empty, and leaves alone what wasn't touched.
 */
export function useGoodsWork(side: () => Side, changed: (isDone: boolean) => void) {
  async function change(send: () => Promise<{ message: string }>) {
    let isDone = false
    try {
      const { message } = await withLoading('', send)
      isDone = true
      toast(message || '操作成功')
    } finally {
      // Also when only the answer got lost.
      changed(isDone)
    }
  }

  const idsOf = (goods: SoldGoods[]) => (goods.length > 1 ? goods.map(({ id }) => id) : goods[0]!.id)
  const shelve = (goods: SoldGoods[], is_show: 0 | 1) => change(() => side().shelve({ id: idsOf(goods), is_show }))

  async function edit({ id, spec_type }: SoldGoods, field: SpecField) {
    const { title, page, kind, missing } = specFields[field]
    if (spec_type) return openPage(page, { id, storeNum: side().storeNum })
    const isOnTop = noteTopPage()
    const { result } = await withLoading('', () => side().specs({ id }))
    const [spec] = result ?? []
    if (!spec) return toast('商品不存在')
    if (!isOnTop()) return
    const entered = await askText({ title, value: String(spec[field]), placeholder: missing, [kind]: true, required: missing })
    if (entered === undefined) return
    if (!isSound(entered, field)) return toast(missing)
    const specs = changesOf([spec], { [spec.unique]: entered }, field)
    if (specs.length) await change(() => side().saveSpecs({ id, specs }))
  }

  async function sort(goods: SoldGoods[]) {
    const isOnTop = noteTopPage()
    const store = storeOf(goods)
    const [own, ofMall] = await withLoading('', () =>
      together([store ? side().categories({ relation_id: store }) : undefined, side().categories({})]),
    )
    if (!isOnTop()) return
    const kinds = [
      { kind: 'store_cate_id', name: '门店分类', tree: own?.result ?? [] },
      { kind: 'cate_id', name: '商城分类', tree: ofMall.result ?? [] },
    ].filter(({ tree }) => tree.length)
    if (!kinds.length) return toast('暂无分类')
    await openSheet(CategorySheet, {
      kinds,
      value: goods.length > 1 ? {} : categoriesOf(goods[0]!),
      save: (data: ChosenCategories) => change(() => side().changeGoods({ type: 1, data, ids: idsOf(goods) })),
    })
  }

  async function label(goods: SoldGoods[]) {
    const isOnTop = noteTopPage()
    const { result: labels } = await withLoading('', () => side().labels({}))
    if (!labels?.length) return toast('暂无标签')
    if (!isOnTop()) return
    const isOne = goods.length === 1
    await openSheet(LabelSheet, {
      labels,
      value: isOne ? numbersIn(goods[0]!.store_label_id) : [],
      required: !isOne,
      save: (store_label_id: number[]) => change(() => side().changeGoods({ type: 2, data: { store_label_id }, ids: idsOf(goods) })),
    })
  }

  const works: Record<GoodsWork, (goods: SoldGoods[]) => unknown> = {
    shelve: (goods) => shelve(goods, 1),
    unshelve: (goods) => shelve(goods, 0),
    price: ([goods]) => edit(goods!, 'price'),
    stock: ([goods]) => edit(goods!, 'stock'),
    sort,
    label,
  }

  const { run } = useTask(async (work: GoodsWork, goods: SoldGoods[]) => {
    if (goods.length) await works[work](goods)
    else toast('请选择商品')
  })
  return run
}

import type { Category } from '../../../src/mall/endpoints/goods'
import { colouredPicture, departments } from './catalogue'
import { services } from './services'

const sorts = [...new Set(services.map(({ sort }) => sort))]

const tree = [
  ...departments.map(({ name, shelves }) => ({
    name,
    picture: shelves[0]!.picture,
    below: shelves.map((shelf) => ({
      name: shelf.name,
      picture: shelf.picture,
      below: shelf.sorts.map((sort, place) => ({ name: sort.name, picture: colouredPicture(shelf.picture, place), below: [] })),
    })),
  })),
  {
    name: '服务卡券',
    picture: 'service',
    below: sorts.map((name) => ({ name, picture: services.find(({ sort }) => sort === name)!.picture, below: [] })),
  },
]

interface Branch {
  name: string
  picture: string
  below: Branch[]
}

const byId = new Map<number, Category>()

function grow({ name, picture, below }: Branch, pid = 0): Category {
  const category: Category = { id: 101 + byId.size, pid, cate_name: name, pic: `/images/goods/${picture}.svg?view=plain`, children: [] }
  byId.set(category.id, category)
  category.children = below.map((child) => grow(child, category.id))
  return category
}

/** The mall's goods by department, shelf and sort. */
export const categories = tree.map((branch) => grow(branch))

export const categoryNamed = (name: string) => [...byId.values()].find(({ cate_name }) => cate_name === name)!

export const categoryById = (id: number) => byId.get(id)

/** The ids of a category and all above it. */
export const withAbove = ({ id, pid }: Category): number[] => [...(pid ? withAbove(byId.get(pid)!) : []), id]

import type { PathEntry, TreePath } from '@/api/types/values'

export type { PathEntry, TreePath }

export interface TreeNode extends PathEntry {
  children?: TreeNode[]
  /** Shown, and not to be chosen. */
  disable?: boolean
}

export const leafOf = (path: TreePath) => path.at(-1)!.value

/** "12,30": the chosen leaves, as servers take them. */
export const idsOf = (paths: TreePath[]) => paths.map(leafOf).join(',')

/** "施工总承包/建筑工程/一级" */
export const textOf = (path: TreePath) => path.map(({ text }) => text).join('/')

export const hasLeaf = (paths: TreePath[], path: TreePath) => paths.some((each) => String(leafOf(each)) === String(leafOf(path)))

/** The nodes from the root down to the one of that value; none when the tree lacks it. */
export function nodesTo(tree: TreeNode[], value: PathEntry['value'] | undefined): TreeNode[] {
  for (const node of tree) {
    if (String(node.value) === String(value)) return [node]
    const below = nodesTo(node.children ?? [], value)
    if (below.length) return [node, ...below]
  }
  return []
}

export const pathOf = (nodes: TreeNode[]): TreePath => nodes.map(({ text, value }) => ({ text, value }))

/** A server's tree, whose nodes name their text and value in their own way. */
export function treeOf<Node extends object>(nodes: Node[], text: keyof Node, value: keyof Node): TreeNode[] {
  return nodes.map((node) => {
    const { children } = node as { children?: Node[] }
    return {
      text: String(node[text]),
      value: node[value] as PathEntry['value'],
      ...(children?.length && { children: treeOf(children, text, value) }),
    }
  })
}

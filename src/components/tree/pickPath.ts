import { openSheet } from '@/screen/feedback'
import type { PathEntry, TreePath } from './paths'
import PathSheet from './PathSheet.vue'
import PathsSheet from './PathsSheet.vue'
import type { TreeSource } from './sources'

export interface PathOptions {
  title: string
  source: TreeSource
  /** Why the tree holds what it holds. */
  note?: string
  /** Of the entry that is chosen now. */
  value?: PathEntry['value']
  /** A province alone is an answer too. */
  anyLevel?: boolean
}

/** Lets the user choose one path of a tree; empty when they take the choice back, nothing when they close it. */
export const pickPath = (options: PathOptions) => openSheet<TreePath>(PathSheet, options)

export interface PathsOptions {
  title: string
  source: TreeSource
  chosen?: TreePath[]
  /** Hears of each path that comes or goes while the sheet is open. */
  changed?: (paths: TreePath[]) => void
  /** What the user is told who chooses a path twice. */
  twice?: string
  /** A new path takes the place of the last one. */
  single?: boolean
  /** Keeps the last path from being removed, with this notice. */
  least?: string
  /** Keeps the sheet from being confirmed without a path, with this notice. */
  required?: string
}

/** Lets the user collect paths of a tree; gives them once they are confirmed, nothing when the sheet is closed. */
export const pickPaths = (options: PathsOptions) => openSheet<TreePath[]>(PathsSheet, options)

/** Lets the user choose the qualification of a record; empty when they remove it, nothing when it stays as it was. */
export async function pickQualification(source: TreeSource, { text, value }: PathEntry): Promise<TreePath | undefined> {
  let chosen: TreePath[] | undefined
  await pickPaths({
    title: '资质类型',
    source,
    chosen: value ? [[{ text, value }]] : [],
    single: true,
    changed: (paths) => (chosen = paths),
  })
  return chosen && (chosen[0] ?? [])
}

import { defineStore } from 'pinia'
import { reactive } from 'vue'
import type { Id, TreePath } from '@/api/types/values'
import { readStored, removeStored, writeStored } from '@/storage/storage'
import { ofLogin } from './persisted'

/** What the steps ask for: they declare most of its fields. */
export interface EnteredProject {
  /** Addresses of the tender's files. */
  files: string[]
  /** 1 chosen as a region, 2 on the map. */
  locTabIndex: 1 | 2
}

interface ChosenCompany {
  id: number
  name: string
  /** Picked from what the company holds, by its own records, where the project names no qualification. */
  own?: TreePath[]
}

/** One way through the steps of a cooperation order. Each page keeps the pass that it was opened in. */
export interface Pass {
  /** What the member has entered; all steps read and change this one. */
  project: EnteredProject
  company?: ChosenCompany
  /** The company was chosen before the project was described. */
  companyFirst: boolean
  /** Number of the order once it is written: a later write changes it. */
  order: Id
  /** The project is complete. */
  described: boolean
  /** The member has put it aside. */
  kept: boolean
}

/** A project that was put aside, as it is stored. */
export interface KeptProject {
  form: object
  fileList1: string[]
  locTabIndex: number
  isSelectCompany: '0' | '1'
  /** Of the company that was chosen first. */
  id: number
  /** Number of the order that it has become. */
  order: Id
}

type Start = Pick<Pass, 'project'> & Partial<Pick<Pass, 'company' | 'order' | 'kept'>>

export const useCooperationStore = defineStore('cooperation', () => {
  /** The pass that went on last. */
  const current = ofLogin<Pass | undefined>(undefined)
  const paidOrders = new Set<string>()
  const isPaid = (order: Id) => paidOrders.has(String(order))

  function begin({ project, company, order = '', kept = false }: Start): Pass {
    return (current.value = reactive({ project, company, companyFirst: Boolean(company), order, kept, described: false }))
  }

  /** Puts the project aside for another day. There is one such place. */
  function keep(pass: Pass) {
    const { files, locTabIndex, ...form } = pass.project
    const kept: KeptProject = {
      form,
      fileList1: files,
      locTabIndex,
      isSelectCompany: pass.companyFirst ? '1' : '0',
      id: pass.companyFirst ? pass.company!.id : 0,
      order: pass.order,
    }
    pass.kept = writeStored('coopeate_', JSON.stringify(kept))
    return pass.kept
  }

  function readKept(): Partial<KeptProject> | undefined {
    try {
      return JSON.parse(readStored('coopeate_') ?? '') ?? undefined
    } catch {
      return undefined
    }
  }

  /** A paid order is never changed: who goes on from an older page makes another one. */
  function goOn(pass: Pass) {
    if (isPaid(pass.order)) pass.order = ''
    current.value = pass
  }

  function describe(pass: Pass) {
    pass.described = true
    goOn(pass)
    if (pass.kept) keep(pass)
  }

  function choose(pass: Pass, company: ChosenCompany) {
    pass.company = company
    goOn(pass)
  }

  function written(pass: Pass, order: Id) {
    pass.order = order
    if (pass.kept) keep(pass)
  }

  function paid(order: Id) {
    paidOrders.add(String(order))
    if (isPaid(current.value?.order ?? '')) current.value = undefined
    if (String(readKept()?.order) === String(order)) removeStored('coopeate_')
  }

  return {
    current,
    begin,
    keep,
    readKept,
    describe,
    choose,
    written,
    paid,
    isPaid,
  }
})

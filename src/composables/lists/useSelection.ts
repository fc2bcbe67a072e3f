import { computed, reactive, ref } from 'vue'

/** Ticks of a list by the ids of its rows; who manages the list acts on all that are ticked. */
export function useSelection<Row>(rows: () => Row[], idOf: (row: Row) => number) {
  const on = ref(false)
  const ticked = ref(new Set<number>())
  const chosen = computed(() => rows().filter((row) => ticked.value.has(idOf(row))))
  const isAll = computed(() => rows().length > 0 && chosen.value.length === rows().length)

  function end() {
    on.value = false
    ticked.value = new Set()
  }

  return reactive({
    /** The ticks show. */
    on,
    chosen,
    ids: computed(() => chosen.value.map(idOf)),
    isAll,
    has: (row: Row) => ticked.value.has(idOf(row)),
    toggle(row: Row) {
      const id = idOf(row)
      const others = [...ticked.value].filter((each) => each !== id)
      ticked.value = new Set(ticked.value.has(id) ? others : [...others, id])
    },
    toggleAll: () => void (ticked.value = new Set(isAll.value ? [] : rows().map(idOf))),
    end,
    /** Begins to manage the list, or ends it. */
    manage: () => (on.value ? end() : void (on.value = true)),
  })
}

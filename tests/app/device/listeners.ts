type Listener = (event: object) => void

/** Events by name, as the phone's own objects send them. */
export class Listeners {
  #all = new Map<string, Set<Listener>>()

  addEventListener = (name: string, listener: Listener) => {
    if (!this.#all.has(name)) this.#all.set(name, new Set())
    this.#all.get(name)!.add(listener)
  }

  removeEventListener = (name: string, listener: Listener) => {
    this.#all.get(name)?.delete(listener)
  }

  emit(name: string, event: object = {}) {
    this.#all.get(name)?.forEach((listener) => listener(event))
  }
}

/** What an app can't do unless the user lets it. */
export type Consent = 'position' | 'camera' | 'album' | 'calls' | 'microphone' | 'notices'

/** Where the app sends the user for something that they may come back without. */
export type Errand = 'camera' | 'album' | 'files' | 'weixin' | 'apple'

/** Who holds the phone, and allows what isn't refused from the start. */
export class User {
  #asked = new Set<Consent>()

  constructor(
    readonly os: 'Android' | 'iOS',
    readonly refused: Consent[],
    readonly putOff: Consent[],
    readonly turnBack: Errand[],
  ) {}

  allows(wish: Consent) {
    this.#asked.add(wish)
    return ![...this.refused, ...this.putOff].includes(wish)
  }

  turnsBackFrom = (errand: Errand) => this.turnBack.includes(errand)

  /** What the system's settings say; Android doesn't tell who was never asked from who refused. */
  stateOf(wish: Consent) {
    // An Android app may show notices until the user forbids them.
    if (wish === 'notices' && this.os === 'Android') return this.refused.includes(wish) ? 'denied' : 'authorized'
    if (!this.#asked.has(wish) && this.os === 'iOS') return 'not determined'
    return this.#asked.has(wish) && this.allows(wish) ? 'authorized' : 'denied'
  }
}

import { md5 } from 'js-md5'
import { keepTyped, presentUser } from '@/storage/user'

/** Of an ID card and a bank card, in whatever form they stand. */
const cardSecrets = [
  'personal_id',
  'personal_id_face',
  'personal_id_back',
  'validPeriod',
  'issueAuthority',
  'birthDate',
  'bank_card_number',
]

/** As the phone may keep it: secret texts are empty, however deep they lie. */
const withoutSecrets = (input: object, secrets: string[]): object =>
  JSON.parse(
    JSON.stringify(input, (field, value) => {
      if (!secrets.includes(field)) return value
      return typeof value === 'string' ? '' : undefined
    }),
  )

/** What a page leaves behind for its member; texts of `secrets` only while the app runs. */
export function leftBehind<Input extends object>(page: () => string, secrets: string[]) {
  const { begun, typed } = presentUser()

  function forget() {
    begun.delete(page())
    typed.delete(page())
  }

  const asKept = (input: object) => withoutSecrets(input, [...cardSecrets, ...secrets])

  return {
    keep(input: Input) {
      begun.set(page(), input)
      typed.set(page(), asKept(input))
      keepTyped()
    },
    /** Tells whether the same stands on the same page again, also after a new start. */
    digest: (input: Input | undefined) => md5(page() + JSON.stringify(asKept(input ?? {}))),
    drop() {
      forget()
      keepTyped()
    },
    /** Gives it back; on the phone it stays until the page has something new to say. */
    take() {
      const input = (begun.get(page()) ?? typed.get(page())) as Input | undefined
      forget()
      return input
    },
  }
}

import { codes, type InviteCode, type InviteCodeForm } from './endpoints'
import { failingAsApi } from './failure'
import { mallRequest } from './request'

const JOB = 'job'

export const listCodes = async () =>
  (await failingAsApi(mallRequest.get<InviteCode[] | null>(codes.list.path, { third_type: JOB }))).data ?? []

export const findCode = async (id: number) =>
  (await failingAsApi(mallRequest.get<InviteCode | null>(codes.detail.path, { id }))).data ?? undefined

/** Creates or changes one; gives its id and the QR picture that the mall has made for it. */
export const saveCode = async (form: Omit<InviteCodeForm, 'env_version'>) => {
  const stored = mallRequest.post<{ id: number; qrcode_url: string }>(codes.save.path, { ...form, env_version: 'release' })
  return (await failingAsApi(stored)).data
}

export const removeCode = (id: number) => failingAsApi(mallRequest.post(codes.remove.path, { id }))

export const readInvitePrice = async () => {
  const { data } = await failingAsApi(mallRequest.get<{ uni_brokerage_price: number }>(codes.price.path))
  return Number(data?.uni_brokerage_price) || 0
}

import { codes, type InviteCode, type InviteCodeForm } from './endpoints'
import { mallRequest } from './request'

const JOB = 'job'

export const listCodes = async () => (await mallRequest.get<InviteCode[] | null>(codes.list.path, { third_type: JOB })).data ?? []

export const findCode = async (id: number) => (await mallRequest.get<InviteCode | null>(codes.detail.path, { id })).data

/** Creates or changes one; gives its id and the QR picture that the mall has made for it. */
export const saveCode = async (form: Omit<InviteCodeForm, 'env_version'>) =>
  (await mallRequest.post<{ id: number; qrcode_url: string }>(codes.save.path, { ...form, env_version: 'release' })).data

export const removeCode = (id: number) => mallRequest.post(codes.remove.path, { id })

export const readInvitePrice = async () =>
  Number((await mallRequest.get<{ uni_brokerage_price: number }>(codes.price.path)).data?.uni_brokerage_price) || 0

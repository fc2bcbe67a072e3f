/** "何晓燕" → "何**" */
export const maskName = (name: string) => name.charAt(0) + '*'.repeat(Math.max(name.length - 1, 0))

/** "13800000001" → "138******01"; anything but a whole number stays as it is. */
export const maskPhone = (phone: string) => (phone.length === 11 ? `${phone.slice(0, 3)}******${phone.slice(-2)}` : phone)

/** "13800000001" → "138****0001"; a text without a whole number in it stays as it is. */
export const maskMiddle = (text: string | null | undefined) => (text ?? '').replace(/(\d{3})\d{4}(\d{4})/, '$1****$2')

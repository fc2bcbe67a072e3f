import type { MemberRoles } from '@/api/types/identity'

const handlerRoles = ['is_service_staff', 'is_manager', 'is_service_shopowner', 'is_legal_service'] as const

type Roles = Partial<MemberRoles>

/** Orders for customers, and may leave the payment to them. */
export const isHandler = (roles: Roles) => handlerRoles.some((role) => Number(roles[role]) === 1)
/** Orders for themselves. */
export const isCustomer = (roles: Roles) => handlerRoles.every((role) => Number(roles[role]) === 0)

export const UNPAID = 10
const PAID = 20

export type Action = 'back' | 'pay' | 'payForThem' | 'share'

interface Situation {
  roles: Roles
  /** 0 while there is no order; 30 is shown as paid and can still be paid. */
  payState: number
  /** Somebody else has ordered, and shared the payment. */
  isPayer: boolean
}

/** Who sees what of an order that is to be paid. */
export function viewOf({ roles, payState, isPayer }: Situation) {
  const handles = isHandler(roles)
  const buttons: Action[] = isPayer ? ['pay'] : handles ? ['payForThem', 'share'] : ['back', 'pay']
  return {
    canEdit: !isPayer && (!payState || payState === UNPAID),
    forCustomers: handles && !isPayer,
    hasWayBack: !isPayer,
    buttons: payState === PAID ? [] : buttons,
    /** The order stands as it is: it is neither checked nor written again. */
    paysDirectly: isPayer || (handles && payState === UNPAID),
  }
}

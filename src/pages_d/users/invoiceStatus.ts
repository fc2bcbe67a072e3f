export const MAY_ASK_AGAIN = -1

/** Where the invoice of an order stands. */
export const invoiceStatus = (is_invoice: number) => (is_invoice === MAY_ASK_AGAIN ? '已退回' : is_invoice === 1 ? '已开票' : '开票中')

/** What follows an order's state while some or all of it goes back. */
export const refundNote = ({ refund, is_all_refund }: { refund?: object[] | null; is_all_refund: number | string | boolean }) =>
  refund?.length ? (Number(is_all_refund) ? '，退款中' : '，部分退款中') : ''

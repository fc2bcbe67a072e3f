/** What an order is made of, as page addresses carry it: the pages for its address and its invoice take all of it along. */
export const orderKeys = {
  new: 0,
  /** One or several, joined by commas. Empty outside of an order. */
  cartId: '',
  addressId: 0,
  delivery_type: 1,
  store_id: 0,
  store_name: '',
  pinkId: 0,
  couponId: 0,
  couponTitle: '',
  noCoupon: 0,
  product_id: '',
  is_store: '',
  productType: '',
}

export type OrderQuery = typeof orderKeys

/** These alone, out of a page's query. */
export const orderKeysOf = (query: OrderQuery) =>
  Object.fromEntries(Object.keys(orderKeys).map((key) => [key, query[key as keyof OrderQuery]])) as OrderQuery

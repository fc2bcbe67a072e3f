import { post } from '../endpoint'

/** The platform offers these, too; no page calls them. */
export const goods = {
  sendcompany: post('POST', 'goods/store_list'),
  storeInfo: post('POST', 'store/store_info'),
  storeCate: post('POST', 'store/store_goods_class'),
  cartList: post('POST', 'cart/cart_list'),
  goodslist: post('POST', 'store/store_goods'),
  goodsSpec: post('POST', 'goods/goods_attr'),
  goodsSpecInfo: post('POST', 'goods/goods_attr_info'),
  goodsDetail: post('POST', 'goods/goods_detail'),
  cartAdd: post('POST', 'cart/cart_add'),
  cartDel: post('POST', 'cart/cart_del'),
  cartSetNum: post('POST', 'cart/cart_edit_quantity'),
  orderBefore: post('POST', 'memberbuy/order_before'),
  payTypeList: post('POST', 'payment/paytype_list'),
  saveOrder: post('POST', 'memberbuy/save_order'),
  payOrder: post('POST', 'memberbuy/pay'),
  prerollgoodsList: post('POST', 'goods/goods_list'),
  goodscomment: post('POST', 'goods/goods_comment'),
  commentNum: post('POST', 'Users/comment_nums'),
  goodsRecommend: post('POST', 'goods/goods_recommend'),
  updateOrderInvoice: post('POST', 'Users/invoice_order'),
  indexCategory: post('POST', 'Index/index_category'),
  goodssubjecttype: post('POST', 'Goods/subjecttype'),
  goodsreport: post('POST', 'Goods/report'),
  store_goods_list: post('POST', 'store/store_goods_list'),
}

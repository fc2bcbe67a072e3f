import { bind } from '@/api/bind'
import { endpoints } from './endpoints/all'
import { request } from './request'

/** Every call to the mall's server: `mall.goods.getProductDetail({ id })`. They end like those of `api`. */
export const mall = bind('mall', endpoints, request)

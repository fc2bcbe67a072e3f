import { activities } from './activities'
import { addresses } from './addresses'
import { adminWork } from './adminWork'
import { afterSale } from './afterSale'
import { articles } from './articles'
import { behalf } from './behalf'
import { buyer } from './buyer'
import { cards } from './cards'
import { cart } from './cart'
import { collections } from './collections'
import { deliveryWork } from './deliveryWork'
import { goods } from './goods'
import { invoices } from './invoices'
import { money } from './money'
import { notes } from './notes'
import { orders } from './orders'
import { partners } from './partners'
import { promoters } from './promoters'
import { reservations } from './reservations'
import { reviews } from './reviews'
import { service } from './service'
import { shops } from './shops'
import { site } from './site'
import { storeWork } from './storeWork'
import { team } from './team'
import { videos } from './videos'
import { writeOff } from './writeOff'

/** Every call to the mall's server, by what it is about. */
export const endpoints = {
  activities,
  addresses,
  adminWork,
  afterSale,
  articles,
  behalf,
  buyer,
  cards,
  cart,
  collections,
  deliveryWork,
  goods,
  invoices,
  money,
  notes,
  orders,
  partners,
  promoters,
  reservations,
  reviews,
  service,
  shops,
  site,
  storeWork,
  team,
  videos,
  writeOff,
}

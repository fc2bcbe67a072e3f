const env = import.meta.env

export const config = {
  /** Platform API; its paths follow "mobile/". */
  BASE_URL: env.VITE_PLATFORM_URL as string,
  /** Where analytics events are posted. */
  COL_BASE_URL: env.VITE_COLLECTOR_URL as string,
  /** Mall API; its paths follow "api/". */
  HTTP_REQUEST_URL: env.VITE_MALL_URL as string,
  HEADER: { 'Content-type': 'application/json', 'X-CSRF-TOKEN': 'app' },
  /** Header of the mall's bearer token, spelled as the servers expect it. */
  TOKENNAME: 'Authori-zation',
  SIGN_SUFFIX: env.VITE_SIGN_SUFFIX as string,

  /** Pictures and uploads. */
  IMAGE_URL: env.VITE_IMAGE_URL as string,
  /** Agreements as web pages: "home/Document/index?code=" and a document code follow. */
  DOCUMENT_URL: env.VITE_DOCUMENT_URL as string,
  CUSTOMER_CHAT_URL: env.VITE_CUSTOMER_CHAT_URL as string,

  MAP_URL: env.VITE_MAP_URL as string,
  MAP_KEY: env.VITE_MAP_KEY as string,
  /** Can Android phones ask the map's service where they are? */
  MAP_POSITIONS: env.MAP_POSITIONS as boolean,
  /** The browser's map: "{z}", "{x}" and "{y}" stand for zoom, column and row. */
  MAP_TILES_URL: env.VITE_MAP_TILES_URL as string,
  /** A proxy of the chat service; without one the client knows where it is. */
  CHAT_URL: env.VITE_CHAT_URL as string,
  IM_APP_ID: Number(env.VITE_IM_APP_ID),
  PUSH_KEY: env.VITE_PUSH_KEY as string,
  /** The app's account with the attribution plug-in. */
  ATTRIBUTION_ID: env.VITE_ATTRIBUTION_ID as string,
  ATTRIBUTION_PLUGIN: env.VITE_ATTRIBUTION_PLUGIN as string,
  /** Answers the phone number that a carrier's grant stands for. */
  CARRIER_NUMBER_URL: env.VITE_CARRIER_NUMBER_URL as string,
  /** Shows a point on a map in the browser. */
  MAP_PAGE_URL: env.VITE_MAP_PAGE_URL as string,
  /** Site and privacy policy of each outside company that gets personal data. */
  PARTNER_LINKS: ((env.VITE_PARTNER_LINKS as string) || '').split(',').map((links) => links.trim().split('|')),
  /** Who gets the invoices of service centres, as the labels of the page that shows it tell. */
  INVOICE_RECIPIENT: ((env.VITE_INVOICE_RECIPIENT as string) || '').split('|'),
  /** Helps with invoices. */
  SERVICE_PHONE: env.VITE_SERVICE_PHONE as string,
  APP_STORE_ID: env.VITE_APP_STORE_ID as string,

  /** Account of the WeChat mini-program that is launched and shared. */
  MINI_PROGRAM_ID: env.VITE_MINI_PROGRAM_ID as string,
  /** Can WeChat tell the app who its user is? */
  WECHAT_LOGIN: env.WECHAT_LOGIN as boolean,
  /** Registered for payments at WeChat. */
  WECHAT_PAY_SITE: env.VITE_WECHAT_PAY_SITE as string,
  /** Version kind of the mini-program: 0 is the released one. */
  wxType: 0,
  /** This app on the web: in QR codes, invitation links, and share cards opened outside WeChat. */
  WEB_URL: env.VITE_WEB_URL as string,
  /** The official account's article. */
  ARTICLE_URL: env.VITE_ARTICLE_URL as string,
  SHARE_PICTURE: env.VITE_SHARE_PICTURE as string,
} as const

/** What the page's events are called for jobs and for subcontracts. */
const jobs = {
  collect: 'click_collect',
  cancel: 'cancel_collect',
  call: 'click_call',
  map: 'map_job',
  share: 'click_post_share',
}

const subcontracts: typeof jobs = {
  collect: 'collect_click_fb',
  cancel: 'cancel_collect_fb',
  call: 'call_click_fb',
  map: 'map_fb',
  share: 'call_post_share_fb',
}

export const eventsOf = (role: number) => (role === 3 ? subcontracts : jobs)

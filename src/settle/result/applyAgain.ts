import { openPage } from '@/navigation/navigate'

/** To the form for what was refused; what has none here begins at the entry. */
export function applyAgain(kind: number) {
  const how = { how: 'replace' } as const
  if (kind === 1) openPage('settle/companyts/companyts', { type: 1 }, how)
  else if (kind === 3) openPage('settle/addcompany/addcompany', { sign_service_type: 1 }, how)
  else if (kind === 8) openPage('settle/addcompany/addcompany', { sign_service_type: 2 }, how)
  else openPage('settle/settlelist/settlelist', {}, how)
}

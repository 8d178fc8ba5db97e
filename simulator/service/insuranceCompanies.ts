import type {Service} from './Service'

type Company = {name: string; colour?: string}

/** Those with a colour have a logo. */
export const COMPANIES: readonly Company[] = [
  {name: 'Beacon Auto Insurance', colour: '#c0392b'},
  {name: 'Granary Farm Mutual'},
  {name: 'Harbour & Mill', colour: '#1e8449'},
  {name: 'Lakeshore Mutual', colour: '#1f69f2'},
  {name: 'Northside Drivers Union'},
  {name: 'Prairie Casualty'},
  {name: 'Quarry General', colour: '#6c3483'},
]

const fileOf = ({name}: Company) => `${name.toLowerCase().replace(/[^a-z]+/g, '-')}.svg`

export function logoUrl({address}: Service, companyName: string) {
  const company = COMPANIES.find(({name, colour}) => colour && name === companyName)
  return company && `${address}/insurance-logos/${fileOf(company)}`
}

export function companyLogo(file: string) {
  const company = COMPANIES.find(candidate => candidate.colour && fileOf(candidate) === file)
  if (!company) return null
  const name = company.name.replace('&', '&amp;')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="60" viewBox="0 0 240 60"><rect width="240" height="60" rx="8" fill="${company.colour}"/><text x="120" y="37" text-anchor="middle" font-family="Arial, sans-serif" font-size="19" font-weight="700" fill="#fff">${name}</text></svg>`
}

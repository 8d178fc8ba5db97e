import {OWN_ADDRESS} from './ownAddress'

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

export function logoUrl(companyName: string) {
  const company = COMPANIES.find(({name, colour}) => colour && name === companyName)
  return company && `${OWN_ADDRESS}/insurance-logos/${fileOf(company)}`
}

/** A mark in one colour on a transparent ground, since the application draws it in a colour of its own. */
export function companyLogo(file: string) {
  const company = COMPANIES.find(candidate => candidate.colour && fileOf(candidate) === file)
  if (!company) return null
  const name = company.name.replace('&', '&amp;')
  const width = 70 + company.name.length * 10
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="60" viewBox="0 0 ${width} 60" fill="${company.colour}"><path d="M30 8l20 7v14c0 12-8 20-20 25c-12-5-20-13-20-25V15zM30 15l-13 4.5v10c0 8 5 13.5 13 17.5z" fill-rule="evenodd"/><text x="62" y="37" font-family="Arial, sans-serif" font-size="19" font-weight="700">${name}</text></svg>`
}

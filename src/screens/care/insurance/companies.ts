import type {InsuranceCompany} from '@/state/insurance/actions'

interface OfferedCompany {
  name: string
  /** Whether the user has added it, and can delete it. */
  isOwn: boolean
}

/** The user's own companies come first. A search finds any part of a name. */
export const findCompanies = (
  own: readonly string[],
  offered: readonly InsuranceCompany[],
  searchText: string,
): OfferedCompany[] =>
  [
    ...own.map(name => ({name, isOwn: true})),
    ...offered.map(({name}) => ({name, isOwn: false})),
  ].filter(({name}) => name.toLowerCase().includes(searchText.toLowerCase()))

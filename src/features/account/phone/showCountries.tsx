/*
 * Opens a sheet with a searchable list of countries, each with its flag and dial code, and closes
 * it with the one that is tapped. The flags are imported here, so this module is best loaded only
 * when the list is needed.
 */
import { useState } from 'react'
import { t } from '../../../i18n'
import { Notice, SearchField, Sheet, showAppBottomSheet } from '../../../ui'
import { type Country, countries, findCountries } from './countries'
import { flagOf } from './flags'

/** Lets the user choose the country of a phone number. `first` stand at the top, by their codes. */
export const showCountries = (first: readonly string[]) =>
  showAppBottomSheet<Country>('CountryCodePickerBottomSheet', close => (
    <Sheet title={t('selectCountryCode')} close={close}>
      <Countries first={first} onChoose={close} />
    </Sheet>
  ))

/**
 * `onChoose` is the sheet's own `close`, so choosing a country also ends the sheet.
 */
const Countries = ({ first, onChoose }: { first: readonly string[]; onChoose: (country: Country) => void }) => {
  const [search, setSearch] = useState('')
  // Sorted once, when the sheet opens. Booleans count as 1 and 0, so with DE first, AT, DE, FR
  // becomes DE, AT, FR. The sort is stable: the rest keep their order, and several preferred
  // countries stand as in the list, not as in `first`.
  const [all] = useState(() => countries().toSorted((a, b) => +first.includes(b.code) - +first.includes(a.code)))
  // Filters the sorted list on each render, so matches keep the same order.
  const found = findCountries(all, search)
  return (
    // As high as the longest list, so that it stays where it is while the user types.
    <div className="h-[60dvh]">
      <search className="sticky top-0 z-10 block bg-raised pb-12">
        <SearchField value={search} onChange={setSearch} label={t('searchByCountryRegionOrCode')} />
      </search>
      {found.length === 0 && <Notice icon="search-x" text={t('noResultsFound')} className="py-40" />}
      <ul>
        {found.map(country => (
          <li key={country.code}>
            <button
              type="button"
              onClick={() => onChoose(country)}
              className="flex min-h-48 w-full items-center gap-12 text-left text-16 transition active:scale-96"
            >
              <img src={flagOf(country.code)} alt="" loading="lazy" className="h-16 w-24 shrink-0 rounded-[2px]" />
              <span className="min-w-0 flex-1 truncate">{country.name}</span>
              <span className="text-14 text-white/64 tabular-nums">+{country.dialCode}</span>
            </button>
          </li>
        ))}
      </ul>
    </div>
  )
}

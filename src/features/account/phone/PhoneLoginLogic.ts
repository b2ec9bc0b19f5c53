/*
 * Keeps the typed number and its country, and joins them into the address that the code step sends
 * a code to. The country begins as the device's region, or the United States if that isn't known,
 * in which case the service is asked as well.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { ask } from '../../../api'
import { track } from '../../../common/track'
import { getPhoneCode, sendPhoneCode } from '../../../contract'
import { deviceLocale } from '../../../platform/device'
import { busy } from '../../../ui'
import { CodeStep } from '../codes/CodeStep'
import { type Country, countryOf, internationalNumber } from './countries'

declare module '../../../navigation' {
  interface Routes {
    '/phone_login': undefined
  }
}

export class PhoneLoginLogic {
  number = ''
  country: Country
  readonly codes: CodeStep
  /** Where the user probably is. */
  #here = deviceLocale.region ?? ''

  constructor(_: undefined, gone: AbortSignal) {
    const send = (phone: string, source: number) => ask(sendPhoneCode, { phone, source }, { signal: gone })
    // The address is passed as a function, because the country isn't set yet at this point and
    // both parts change later.
    this.codes = new CodeStep({ channel: 'phone', address: () => this.address, send }, gone)
    this.number = this.codes.address
    this.country = countryOf(this.#here) ?? countryOf('US')!
    // The country is observed by reference, so replacing it is noticed while the object itself
    // stays as it is in the list.
    makeAutoObservable(this, { codes: false, country: observableRef }, { autoBind: true })
    track('PhoneVerifyPageShow')
    if (!countryOf(this.#here)) void this.#findCountry(gone)
  }

  /** The whole number. Empty while it can't be right. */
  get address(): string {
    return internationalNumber(this.country, this.number)
  }

  change(number: string) {
    this.number = number
  }

  choose(country: Country) {
    this.country = country
  }

  async onTapCountry() {
    const { showCountries } = await busy(import('./showCountries'))
    // The probable country and the current one are put at the top. Closing the sheet without a
    // choice changes nothing.
    const country = await showCountries([this.#here, this.country.code])
    if (country) this.choose(country)
  }

  /** By the network that the service sees. */
  async #findCountry(gone: AbortSignal) {
    const { data } = await ask(getPhoneCode, {}, { signal: gone })
    const found = countryOf(data.countryCode)
    // Once something has been typed, a late answer must not change the country under it.
    if (!found || this.number) return
    this.#here = found.code
    this.choose(found)
  }
}

import { byTesters } from '../common/byTesters'
import { flag, map } from '../common/record'
import { appConfig } from '../session'
import { storedPerUser } from '../storage'

/** The hosts that a tester has declared out of order. The app's own address counts as one. */
export const bannedHosts = storedPerUser('BANNED_CDNS', byTesters(map(flag())))

/** For each host, the one that last served its files. */
const replacements = new Map<string, string>()
/** Files that no host has, and until when to try only their own host. */
const missing = new Map<string, number>()
const missingFor = 5 * 60_000

/** Finds a working address for a media file. The caller reports each attempt and continues with the next address. */
export class MediaAddress {
  currentUrl: string
  readonly #sourceUrl: string
  /** The hosts left to try, once the first attempt has failed. */
  #candidates: string[] | null = null

  constructor(sourceUrl: string) {
    this.#sourceUrl = sourceUrl
    this.currentUrl = spoiltIfBanned(onHost(sourceUrl, replacements.get(hostOf(sourceUrl))))
  }

  /** Returns `false` if there is no other address. The next attempt then starts with the file's own. */
  onLoadFailed(): boolean {
    const host = hostOf(this.#sourceUrl)
    if (host && replacements.get(host) === hostOf(this.currentUrl)) replacements.delete(host)
    this.#candidates ??= addressesOf(this.#sourceUrl).filter(url => spoiltIfBanned(url) !== this.currentUrl)
    const next = this.#candidates.shift()
    this.currentUrl = spoiltIfBanned(next ?? this.#sourceUrl)
    if (next) return true
    this.#candidates = null
    if (navigator.onLine) missing.set(this.#sourceUrl, Date.now() + missingFor)
    return false
  }

  onLoadSucceeded() {
    missing.delete(this.#sourceUrl)
    const [host, worked] = [hostOf(this.#sourceUrl), hostOf(this.currentUrl)]
    if (host !== worked) replacements.set(host, worked)
    this.#candidates = null
  }
}

/** From where a picture is loaded now. */
export const currentAddress = (url: string): string => new URL(new MediaAddress(url).currentUrl, location.href).href

function addressesOf(url: string): string[] {
  const host = hostOf(url)
  if (!host || (missing.get(url) ?? 0) > Date.now()) return [url]
  const domains = Object.entries(appConfig().alternateDomainName).find(([part]) => host.includes(part))?.[1] ?? []
  return [...new Set([url, ...domains.map(domain => onHost(url, domain))])]
}

/** Such an address fails like one whose host is away. */
function spoiltIfBanned(url: string): string {
  const banned = bannedHosts.get()
  return Object.keys(banned).length > 0 && banned[new URL(url, location.href).host]
    ? `${url}_banned_by_debug_tools`
    : url
}

/** Empty for files at the app's own address. */
const hostOf = (url: string): string => (URL.canParse(url) ? new URL(url).host : '')

function onHost(url: string, host: string | undefined): string {
  if (!host) return url
  const address = new URL(url)
  address.host = host
  return address.href
}

import { appConfig } from '../session'

/** Hosts that last served the files of another one, by the name of that one. */
const replacements = new Map<string, string>()
/** Files that no host gave out, and until when only their own is asked again. */
const missing = new Map<string, number>()
const missingFor = 5 * 60_000

/** Where a media file can be loaded from. Whoever loads it tells how that went, and goes on with the next address. */
export class AlternateDomainPollingManager {
  currentUrl: string
  readonly #sourceUrl: string
  /** What is still to be tried, from the first failure on. */
  #candidates: string[] | null = null

  constructor(sourceUrl: string) {
    this.#sourceUrl = sourceUrl
    this.currentUrl = onHost(sourceUrl, replacements.get(hostOf(sourceUrl)))
  }

  /** `false`: there is no further address. A later try begins with the file's own. */
  onLoadFailed(): boolean {
    const host = hostOf(this.#sourceUrl)
    if (host && replacements.get(host) === hostOf(this.currentUrl)) replacements.delete(host)
    this.#candidates ??= addressesOf(this.#sourceUrl).filter(url => url !== this.currentUrl)
    const next = this.#candidates.shift()
    this.currentUrl = next ?? this.#sourceUrl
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

function addressesOf(url: string): string[] {
  const host = hostOf(url)
  if (!host || (missing.get(url) ?? 0) > Date.now()) return [url]
  const domains = Object.entries(appConfig().alternateDomainName).find(([part]) => host.includes(part))?.[1] ?? []
  return [...new Set([url, ...domains.map(domain => onHost(url, domain))])]
}

/** Files of the app's own address have none. */
const hostOf = (url: string): string => (URL.canParse(url) ? new URL(url).host : '')

function onHost(url: string, host: string | undefined): string {
  if (!host) return url
  const address = new URL(url)
  address.host = host
  return address.href
}

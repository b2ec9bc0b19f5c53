/** What the browser says of itself, with a name for it. Without one, what was found is the name. */
type Signs = readonly [sign: RegExp, name?: string][]

// The first that fits counts, as many browsers also name others.
const systems: Signs = [
  [/iPhone|iPad/],
  // Browsers leave the model out by now; apps name it.
  [/Linux; Android [\d.]+; (?!K\))([^;)]+?)(?= Build|;|\))/],
  [/Android/],
  [/CrOS/, 'Chromebook'],
  [/Macintosh/, 'Mac'],
  [/Windows|Linux/],
]
const browsers: Signs = [
  [/; wv\)/, ''],
  [/Edg/, 'Edge'],
  [/OPR/, 'Opera'],
  [/SamsungBrowser/, 'Samsung Internet'],
  [/Firefox|FxiOS/, 'Firefox'],
  [/Chrome|CriOS/, 'Chrome'],
  [/Safari/],
]

/** The name by which its owner knows this device: "Android · Chrome". Empty if nothing is known. */
export function deviceName(userAgent = navigator.userAgent): string {
  const nameIn = (signs: Signs) => {
    for (const [sign, name] of signs) {
      const found = sign.exec(userAgent)
      if (found) return name ?? found[1] ?? found[0]
    }
    return ''
  }
  return [nameIn(systems), nameIn(browsers)].filter(Boolean).join(' · ')
}

/** The pages have room for texts of up to this many times the usual size. */
const largestScale = 1.65

/** Sets `--text-scale` to the text size chosen in the settings of the phone or the browser. */
export function followTextSize() {
  const sample = document.createElement('div')
  Object.assign(sample.style, { position: 'fixed', visibility: 'hidden', width: '1em', font: 'medium sans-serif' })
  // Elsewhere this font is unknown, or has its own size.
  const isApplePhone = CSS.supports('-webkit-touch-callout', 'none')
  if (isApplePhone) sample.style.font = '-apple-system-body'
  const usual = isApplePhone ? 17 : 16
  document.body.append(sample)
  const follow = () => {
    const scale = Math.min(largestScale, sample.offsetWidth / usual)
    document.documentElement.style.setProperty('--text-scale', String(scale))
  }
  follow()
  new ResizeObserver(follow).observe(sample)
}

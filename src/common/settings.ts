const env = import.meta.env

/** Settings that the app and the service share, fixed at build time. They are listed in the README. */
export const settings = {
  apiUrl: text(env.VITE_API_URL),
  messageUrl: text(env.VITE_MESSAGE_URL),
  webUrl: text(env.VITE_WEB_URL),
  signingSalt: text(env.VITE_SIGNING_SALT),
  responseKey: text(env.VITE_RESPONSE_KEY),
  messageResponseKey: text(env.VITE_MESSAGE_RESPONSE_KEY),
  voiceSource: text(env.VITE_VOICE_SOURCE),
  adUnit: text(env.VITE_AD_UNIT),
  reportUrl: text(env.VITE_REPORT_URL),
  flavor: text(env.VITE_FLAVOR),
}

function text(value: unknown): string {
  return typeof value === 'string' ? value : ''
}

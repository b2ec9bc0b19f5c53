const env = import.meta.env

/** What the app and the service agree on, fixed when the app is built. The README lists the settings. */
export const settings = {
  apiUrl: text(env.VITE_API_URL),
  messageUrl: text(env.VITE_MESSAGE_URL),
  webUrl: text(env.VITE_WEB_URL),
  signingSalt: text(env.VITE_SIGNING_SALT),
  responseKey: text(env.VITE_RESPONSE_KEY),
  messageResponseKey: text(env.VITE_MESSAGE_RESPONSE_KEY),
  errorReportUrl: text(env.VITE_ERROR_REPORT_URL),
  flavor: text(env.VITE_FLAVOR),
}

function text(value: unknown): string {
  return typeof value === 'string' ? value : ''
}

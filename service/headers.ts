/**
 * Headers for every response and page: what a page may load and run, and that no other site may embed it. `env`
 * contains the settings that the app was built with.
 */
export function pageHeaders(env: Record<string, unknown>): Record<string, string> {
  const addresses = [env.VITE_API_URL, env.VITE_MESSAGE_URL, env.VITE_REPORT_URL].map(String)
  const elsewhere = addresses.filter(address => URL.canParse(address)).map(address => new URL(address).origin)
  // In development, the app may use other services.
  const sockets = elsewhere.map(origin => origin.replace(/^http/, 'ws'))
  const services =
    env.VITE_FLAVOR === 'develop' ? ['*', 'ws:', 'wss:'] : ["'self'", ...new Set([...elsewhere, ...sockets])]
  const policy = [
    "default-src 'self'",
    "script-src 'self' 'wasm-unsafe-eval'",
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' https: data: blob:",
    "media-src 'self' https: blob:",
    `connect-src ${services.join(' ')}`,
    "object-src 'none'",
    "base-uri 'none'",
    "frame-ancestors 'none'",
  ]
  return { 'content-security-policy': policy.join('; '), 'x-content-type-options': 'nosniff' }
}

import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'
import { getMimeType } from 'hono/utils/mime'

/**
 * Reads the app's files once, so that nobody gets a mixture of two versions. Of those that are also there compressed, no
 * other form is kept.
 */
export function readApp(folder: string, headers: Record<string, string>): (request: Request) => Response | undefined {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  const files = new Map(
    names
      .filter(file => statSync(join(folder, file)).isFile() && !names.includes(`${file}.br`))
      .map(file => [`/${file.replaceAll('\\', '/')}`, readFileSync(join(folder, file))]),
  )
  return request => {
    const { pathname } = new URL(request.url)
    const name = pathname === '/' ? '/index.html' : pathname
    const compressed = files.get(`${name}.br`)
    const file = compressed ?? files.get(name)
    if (!file) return undefined
    const isCompressed = compressed && /\bbr\b/.test(request.headers.get('accept-encoding') ?? '')
    return new Response(compressed && !isCompressed ? brotliDecompressSync(compressed) : file, {
      headers: {
        ...headers,
        'content-type': getMimeType(name) ?? 'application/octet-stream',
        // Files in `assets` have a hash in their names.
        'cache-control': name.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
        ...(isCompressed && { 'content-encoding': 'br' }),
      },
    })
  }
}

import { readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { getMimeType } from 'hono/utils/mime'

/** The encodings in which a file may be available, smallest first. */
const encodings = [
  ['br', '.br'],
  ['gzip', '.gz'],
] as const

/** Reads the app's files once, so that nobody gets a mixture of two versions. */
export function readApp(folder: string, headers: Record<string, string>): (request: Request) => Response | undefined {
  const files = new Map(
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter(file => statSync(join(folder, file)).isFile())
      .map(file => [`/${file.replaceAll('\\', '/')}`, readFileSync(join(folder, file))]),
  )
  return request => {
    const { pathname } = new URL(request.url)
    const name = pathname === '/' ? '/index.html' : pathname
    const file = files.get(name)
    if (!file) return undefined
    const accepted = request.headers.get('accept-encoding')?.split(/[\s,;]+/) ?? []
    const [encoding, ending] =
      encodings.find(([encoding, ending]) => accepted.includes(encoding) && files.has(name + ending)) ?? []
    return new Response(ending ? files.get(name + ending) : file, {
      headers: {
        ...headers,
        'content-type': getMimeType(name) ?? 'application/octet-stream',
        // Files in `assets` have a hash in their names.
        'cache-control': name.startsWith('/assets/') ? 'max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
        ...(encoding && { 'content-encoding': encoding }),
      },
    })
  }
}

import { readFile } from 'node:fs/promises'
import { type Context, Hono } from 'hono'
import { ownFile } from '../storage/ownFiles'
import { interestPictures } from './interests'

const month = { 'cache-control': `max-age=${30 * 86_400}` }

export const pictures = new Hono()
  .get('/interests/:name', c => {
    const picture = interestPictures.get(c.req.path)
    return picture ? c.body(picture, 200, { ...month, 'content-type': 'image/svg+xml' }) : c.notFound()
  })
  .get('/:name{[a-z0-9-]+\\.(webp|mp4)}', c => pictureIn('cast/pictures', c))
  .get('/comics/:name{[a-z]+\\.webp}', c => pictureIn('comics/examples', c))
  .get('/novels/:name{[a-z0-9-]+\\.webp}', c => pictureIn('novels/pictures', c))
  .get('/styles/:name{[a-z0-9-]+\\.(webp|mp4)}', c => pictureIn('drawing/examples', c))
  .get('/contests/:name{[a-z-]+\\.webp}', c => pictureIn('creators/contests/pictures', c))
  .get('/stories/:name{[a-z0-9-]+\\.webp}', c => pictureIn('stories/pictures', c))

async function pictureIn(folder: string, c: Context) {
  try {
    const picture = await readFile(ownFile(`${folder}/${c.req.param('name')}`))
    if (!c.req.path.endsWith('.mp4')) return c.body(picture, 200, { ...month, 'content-type': 'image/webp' })
    return partOf(picture, c)
  } catch {
    return c.notFound()
  }
}

/** Safari only plays films that it can ask for in parts. */
function partOf(film: Uint8Array<ArrayBuffer>, c: Context) {
  const headers = { ...month, 'content-type': 'video/mp4', 'accept-ranges': 'bytes' }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('range') ?? '') ?? []
  if (!from) return c.body(film, 200, headers)
  const end = Math.min(to ? Number(to) : Number.POSITIVE_INFINITY, film.length - 1)
  const part = film.slice(Number(from), end + 1)
  return c.body(part, 206, { ...headers, 'content-range': `bytes ${from}-${end}/${film.length}` })
}

import { type Context, Hono } from 'hono'
import { interestPictures } from './interests'

const month = { 'cache-control': `max-age=${30 * 86_400}` }

export const pictures = new Hono()
  .get('/interests/:name', c => {
    const picture = interestPictures.get(c.req.path)
    return picture ? c.body(picture, 200, { ...month, 'content-type': 'image/svg+xml' }) : c.notFound()
  })
  .get('/:name{[a-z0-9-]+\\.webp}', c => pictureIn('service/cast/pictures', c))
  .get('/styles/:name{[a-z0-9-]+\\.webp}', c => pictureIn('service/drawing/examples', c))

async function pictureIn(folder: string, c: Context) {
  const { readFile } = await import('node:fs/promises')
  try {
    const picture = await readFile(`${folder}/${c.req.param('name')}`)
    return c.body(picture, 200, { ...month, 'content-type': 'image/webp' })
  } catch {
    return c.notFound()
  }
}

import { Hono } from 'hono'
import { interestPictures } from './interests'

const folder = 'service/cast/pictures'
const month = { 'cache-control': `max-age=${30 * 86_400}` }

export const pictures = new Hono()
  .get('/interests/:name', c => {
    const picture = interestPictures.get(c.req.path)
    return picture ? c.body(picture, 200, { ...month, 'content-type': 'image/svg+xml' }) : c.notFound()
  })
  .get('/:name{[a-z0-9-]+\\.webp}', async c => {
    const { readFile } = await import('node:fs/promises')
    try {
      const picture = await readFile(`${folder}/${c.req.param('name')}`)
      return c.body(picture, 200, { ...month, 'content-type': 'image/webp' })
    } catch {
      return c.notFound()
    }
  })

import { Hono } from 'hono'
import type { Parts } from '../parts'
import { isJpeg } from '../uploads/isJpeg'
import { uploadAt, urlOf } from '../uploads/uploadPaths'

const size = 240
const sizes = `${size}x${size}`

/** Tells phones how a chat looks on their home screen. `picture` is one that the user has uploaded for it. */
export const homeScreenIcons = ({ characters, uploads }: Parts) =>
  new Hono()
    .get('/:id', c => {
      const { userId, name, avatarUrl = '' } = characters.get(c.req.param('id'))
      const address = `/?chat=${encodeURIComponent(userId)}`
      const picture = [c.req.query('picture'), avatarUrl].find(url => url?.startsWith(urlOf('')))
      const src = picture ? `/home-screen/icons/${encodeURIComponent(uploadAt(picture))}` : avatarUrl
      return c.json(
        {
          name,
          id: address,
          start_url: address,
          scope: '/',
          display: 'standalone',
          orientation: 'portrait',
          background_color: '#0a0a0a',
          theme_color: '#0a0a0a',
          icons: [{ src, sizes, type: picture ? 'image/png' : 'image/webp' }],
        },
        200,
        { 'content-type': 'application/manifest+json' },
      )
    })
    // Browsers place no chat whose icon is a JPEG.
    .get('/icons/:id', async c => {
      const picture = uploads.get(c.req.param('id'))
      if (!picture || !isJpeg(picture)) return c.notFound()
      const { default: sharp } = await import('sharp')
      const icon = await sharp(picture).resize(size, size).png().toBuffer()
      return c.body(new Uint8Array(icon), 200, { 'content-type': 'image/png' })
    })

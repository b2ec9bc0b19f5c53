import { Hono } from 'hono'
import type { Parts } from '../parts'

/** Tells phones how a chat looks on their home screen. */
export const homeScreenIcons = ({ characters }: Parts) =>
  new Hono().get('/:id', c => {
    const { userId, name, avatarUrl = '' } = characters.get(c.req.param('id'))
    const address = `/?chat=${encodeURIComponent(userId)}`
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
        icons: [{ src: avatarUrl, sizes: '240x240', type: avatarUrl.endsWith('.webp') ? 'image/webp' : 'image/jpeg' }],
      },
      200,
      { 'content-type': 'application/manifest+json' },
    )
  })

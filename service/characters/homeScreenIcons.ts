import { Hono } from 'hono'
import { en } from '../../src/i18n/en'
import { type AppIcon, appIcons, iconUrl } from '../../src/models'
import type { Parts } from '../parts'
import { inLanguage } from '../requests/inLanguage'
import { uploadAt, urlOf } from '../uploads/uploadPaths'

const size = 240
const sizes = `${size}x${size}`
/** In letters. */
const longestName = 40

/** How everything looks that is opened from a home screen. */
const look = {
  scope: '/',
  display: 'standalone',
  orientation: 'portrait',
  background_color: '#0a0a0a',
  theme_color: '#0a0a0a',
}

/** The app itself. Links are opened where it runs already. */
const manifestOf = (icon: AppIcon, description: string) => ({
  ...{ name: 'Quorvel', description },
  ...{ id: '/', start_url: '/', ...look, launch_handler: { client_mode: ['focus-existing', 'auto'] } },
  icons: ['any', 'maskable'].map(purpose =>
    icon === 'Default'
      ? { src: '/icon-512.png', sizes: '512x512', type: 'image/png', purpose }
      : { src: iconUrl(icon), sizes: '512x512', type: 'image/webp', purpose },
  ),
})

/**
 * Tells phones how a chat looks on their home screen. They don't say who asks, so the app adds the name, and the `picture` that
 * the user has chosen: nobody else learns anything about private characters.
 */
export const homeScreenIcons = ({ characters, uploads, eye }: Parts) =>
  new Hono()
    .get('/app', c => {
      const icon = appIcons.find(icon => icon === c.req.query('icon')) ?? 'Default'
      // The browser asks whether to install the app, in its own language.
      const description = inLanguage(en.appDescription, c.req.header('accept-language') ?? '')
      return c.json(manifestOf(icon, description), 200, { 'content-type': 'application/manifest+json' })
    })
    .get('/:id', c => {
      const id = c.req.param('id')
      const [character] = characters.named('', [id])
      const name = c.req.query('name')?.slice(0, longestName) || character?.name
      if (!name) return c.notFound()
      const avatarUrl = character?.avatarUrl
      const address = `/?chat=${encodeURIComponent(id)}`
      const picture = [c.req.query('picture'), avatarUrl].find(url => url?.startsWith(urlOf('')))
      const src = picture ? `/home-screen/icons/${encodeURIComponent(uploadAt(picture))}` : avatarUrl
      return c.json(
        {
          name,
          id: address,
          start_url: address,
          ...look,
          icons: src ? [{ src, sizes, type: picture ? 'image/png' : 'image/webp' }] : [],
        },
        200,
        { 'content-type': 'application/manifest+json' },
      )
    })
    // Browsers place no chat whose icon is a JPEG.
    .get('/icons/:id', async c => {
      const picture = uploads.get(c.req.param('id'))
      if (!picture) return c.notFound()
      for await (const { content } of eye.run('shrink', { picture, width: size, height: size, as: 'png' }))
        return c.body(new Uint8Array(content), 200, { 'content-type': 'image/png' })
      return c.notFound()
    })

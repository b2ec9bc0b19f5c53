import { Hono } from 'hono'
import { getUploadUrl, reviewPicture } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused, refusal } from '../requests/envelope'

const folder = '/uploads/'
/** The id of the picture at an address. */
export const uploadAt = (url: string) => url.slice(folder.length)

/** For the message service. */
export function uploadPaths(api: Api, { uploads }: Parts) {
  api.own(getUploadUrl, ({ userId, input: { contentType } }) => {
    if (contentType !== 'image/jpeg') throw new Refusal(Refused.unreadable, 'Only pictures can be uploaded.')
    const url = folder + uploads.announce(userId)
    return { uploadUrl: url, cdnUrl: url }
  })
}

export function reviewPaths(api: Api, { uploads }: Parts) {
  // Anything but pictures was refused before. Nobody else sees these.
  api.own(reviewPicture, ({ userId, input: { url } }) => ({ safe: uploads.has(userId, uploadAt(url)) }))
}

const month = { 'cache-control': `private, max-age=${30 * 86_400}, immutable` }

export const uploadedFiles = ({ uploads, clock }: Parts) =>
  new Hono()
    .get('/:id', c => {
      const picture = uploads.get(c.req.param('id'))
      return picture ? c.body(new Uint8Array(picture), 200, { ...month, 'content-type': 'image/jpeg' }) : c.notFound()
    })
    .put('/:id', async c => {
      try {
        uploads.store(c.req.param('id'), new Uint8Array(await c.req.arrayBuffer()))
        return c.body(null, 204)
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        return c.json(refusal(error, clock()), 400)
      }
    })

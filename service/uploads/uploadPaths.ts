import { Hono } from 'hono'
import { getUploadUrl, reviewPicture } from '../../src/contract'
import type { Parts } from '../parts'
import type { Api } from '../requests/Api'
import { Refusal, Refused, refusal } from '../requests/envelope'
import { typeOf } from './typeOf'
import { nobodyWaits } from './Uploads'

const folder = '/uploads/'
export const urlOf = (id: string) => folder + id
/** The id of the file at an address. Empty for those of other places. */
export const uploadAt = (url: string) => (url.startsWith(folder) ? url.slice(folder.length) : '')

const types = ['image/jpeg', 'audio/mpeg', 'video/mp4', 'video/quicktime']

/** For the message service. */
export function uploadPaths(api: Api, { uploads }: Parts) {
  api.own(getUploadUrl, ({ userId, input: { contentType } }) => {
    if (!types.includes(contentType))
      throw new Refusal(Refused.unreadable, 'Only pictures, films and voice messages can be uploaded.')
    const url = urlOf(uploads.announce(userId))
    return { uploadUrl: url, cdnUrl: url }
  })
}

export function reviewPaths(api: Api, { uploads }: Parts) {
  // What isn't a picture was refused before. Nobody else sees these.
  api.own(reviewPicture, ({ userId, input: { url } }) => ({ safe: uploads.has(userId, uploadAt(url)) }))
}

const month = { 'cache-control': `private, max-age=${30 * 86_400}, immutable` }

export const uploadedFiles = ({ uploads, clock }: Parts) =>
  new Hono()
    .get('/:id', c => {
      const file = uploads.get(c.req.param('id'))
      if (!file) return c.notFound()
      return c.body(new Uint8Array(file), 200, { ...month, 'content-type': typeOf(file) })
    })
    .put('/:id', async c => {
      try {
        const id = c.req.param('id')
        if (!uploads.awaits(id)) throw nobodyWaits()
        uploads.store(id, new Uint8Array(await c.req.arrayBuffer()))
        return c.body(null, 204)
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
        return c.json(refusal(error, clock()), 400)
      }
    })

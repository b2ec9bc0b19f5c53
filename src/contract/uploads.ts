import { flag, record, text } from '../common/record'
import { operationId, post, userId } from './request'

/** In bytes: a film of two minutes. */
export const mostOfFile = 100 * 2 ** 20

/** The app then uploads the file to `uploadUrl` with a PUT request. It is published at `cdnUrl`. */
export const getUploadUrl = post(
  '/file/get_upload_url',
  { operationId, userId, contentType: text(), fileType: text() },
  record({ uploadUrl: text(), cdnUrl: text() }),
)
/** `hash` is the picture's SHA-256 in hexadecimal. `reason` explains a refusal to the user. */
export const reviewPicture = post(
  '/img/review',
  { operationId, url: text(), hash: text() },
  record({ safe: flag(), reason: text() }),
)

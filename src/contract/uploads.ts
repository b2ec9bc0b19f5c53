import { flag, record, text } from '../common/record'
import { operationId, post, userId } from './request'

/** The file is sent to `uploadUrl` by PUT, and is then found at `cdnUrl`. */
export const getUploadUrl = post(
  '/file/get_upload_url',
  { operationId, userId, contentType: text(), fileType: text() },
  record({ uploadUrl: text(), cdnUrl: text() }),
)
/** `hash` is the picture's SHA-256 in hexadecimal digits. Without a reason, an unsafe picture is simply not allowed. */
export const reviewPicture = post(
  '/img/review',
  { operationId, url: text(), hash: text() },
  record({ safe: flag(), reason: text() }),
)

import { readField } from '../common/record'
import type { Input, Request } from '../contract'
import type { NetResultData, RequestOptions } from './NetRequest'
import { messageNetRequest, netRequest } from './services'

/** The input can be omitted when nothing in it is required. */
type Args<Sent> =
  object extends Input<Sent>
    ? [input?: Input<Sent>, options?: RequestOptions]
    : [input: Input<Sent>, options?: RequestOptions]

/**
 * Asks the service: `const { result, data } = await ask(setChatConfig, { chatLanguage })`. A refusal is returned, not
 * thrown; its `data` then contains only defaults.
 */
export async function ask<Sent, Answer>(
  request: Request<Sent, Answer>,
  ...[input, options]: Args<Sent>
): Promise<NetResultData<Answer>> {
  const { method, path, answer } = request
  const service = /^\/(msg|file)\//.test(path) ? messageNetRequest : netRequest
  const body = bodyOf(request, input)
  const result = await (method === 'GET' ? service.get(path, body, options) : service.post(path, body, options))
  return { ...result, data: readField(answer, result.data) }
}

/** For responses that are read while they are being written. Throws as `fetch` does. */
export const askForStream = <Sent>(
  request: Request<Sent, unknown>,
  input: Input<Sent>,
  signal?: AbortSignal,
  headers?: Record<string, string>,
) => netRequest.postStream(request.path, bodyOf(request, input), signal, headers)

const bodyOf = <Sent>({ added }: Request<Sent, unknown>, input: object = {}) => ({
  ...Object.fromEntries(Object.entries(added).map(([name, { value }]) => [name, value()])),
  ...input,
})

/** A reply that could not be requested or was cut off. The message is for the log, never for the user. */
export class ChatStreamException extends Error {
  override name = 'ChatStreamException'
  readonly code: string

  constructor(code: string, message: string) {
    super(message)
    this.code = code
  }
}

/** The connection broke, or there was none: the same can be asked again. */
export const isConnectionError = (error: unknown): boolean =>
  !(error instanceof ChatStreamException) || error.code === 'transport_error' || error.code === 'unexpected_eof'

/** Throws if the stream breaks a rule. */
export function rule(kept: boolean, broken: string): asserts kept {
  if (!kept) throw new ChatStreamException('invalid_event', broken)
}

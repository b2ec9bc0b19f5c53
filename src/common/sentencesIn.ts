const sentence = /[^.!?。！？…\n]+(?:\.(?=\S)[^.!?。！？…\n]+)*[.!?。！？…]*/gu

/** Splits a message into sentences, without actions between asterisks. */
export const sentencesIn = (message: string): string[] =>
  (message.replace(/\*[^*]*\*/g, ' ').match(sentence) ?? []).map(said => said.trim()).filter(Boolean)

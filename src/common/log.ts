type Level = 'info' | 'warning' | 'error'
type LogOutput = (line: string, level: Level) => void

const mostRecent = 100

/** Diagnostic output. Never log secrets, message texts or personal data. */
class Log {
  /** The last lines, for reports of errors. */
  readonly recent: string[] = []
  #outputs: LogOutput[] = []

  /** Also sends all further lines to this output, such as a log file. */
  addOutput(output: LogOutput) {
    this.#outputs.push(output)
  }

  info(message: string, tag = 'NONE_TAG') {
    this.#write('info', message, tag)
  }

  warning(message: string, tag = 'NONE_TAG', error?: unknown) {
    this.#write('warning', message, tag, error)
  }

  error(message: string, tag = 'NONE_TAG', error?: unknown) {
    this.#write('error', message, tag, error)
  }

  #write(level: Level, message: string, tag: string, error?: unknown) {
    const line = `[${tag.toUpperCase()}], ${message}${error === undefined ? '' : `\n${describeError(error)}`}`
    if (level === 'error') console.error(line)
    else if (level === 'warning') console.warn(line)
    else console.info(line)
    const entry = `${new Date().toISOString()} ${level} ${line}`
    this.recent.push(entry)
    if (this.recent.length > mostRecent) this.recent.shift()
    for (const output of this.#outputs) output(entry, level)
  }
}

export const log = new Log()

/** Leaves out the text that browsers quote in JSON errors, since a user may have written it. */
export const describeError = (error: unknown): string =>
  String((error instanceof Error && error.stack) || error).replace(/, [."].* is not valid JSON/s, ' in JSON')

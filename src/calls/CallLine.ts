import { openSocket, serviceAddress } from '../api'

/** What a call travels over. */
export interface CallLine {
  /** Signals as text, and samples. */
  send(data: string | Int16Array<ArrayBuffer>): void
  close(): void
}

interface LineEvents {
  onOpen: () => void
  /** Signals as text, and sound. */
  onMessage: (data: string | ArrayBuffer) => void
  /** `code` says why, if the other side does. */
  onClose: (code: number) => void
}

const path = '/call/line'

export function openLineBySocket({ onOpen, onMessage, onClose }: LineEvents): CallLine {
  const socket = openSocket(path)
  socket.binaryType = 'arraybuffer'
  socket.onopen = onOpen
  socket.onmessage = ({ data }) => onMessage(data)
  socket.onclose = ({ code }) => onClose(code)
  return {
    send: data => socket.readyState === WebSocket.OPEN && socket.send(data),
    close: () => socket.close(),
  }
}

/** In milliseconds: sound is collected for this long. */
const delay = 240

/** For networks that block sockets: the other side speaks in one long response, and the user in many short requests. */
export function openLineByRequests(token: string, { onOpen, onMessage, onClose }: LineEvents): CallLine {
  const gone = new AbortController()
  const { signal } = gone
  const headers = { 'x-call': token }
  let pieces: Int16Array<ArrayBuffer>[] = []
  let sending: Promise<unknown> = Promise.resolve()

  const post = (body: BodyInit) => {
    sending = sending
      .then(() => fetch(serviceAddress(`${path}/say`), { method: 'POST', headers, body, signal }))
      .catch(() => {})
  }
  const sendSound = () => {
    if (pieces.length) post(new Blob(pieces))
    pieces = []
  }
  const listen = async () => {
    const response = await fetch(serviceAddress(`${path}/listen`), { method: 'POST', headers, signal })
    if (!response.ok || !response.body) return onClose(response.status === 404 ? callEnded : 0)
    onOpen()
    let rest = ''
    for await (const text of response.body.pipeThrough(new TextDecoderStream())) {
      const lines = (rest + text).split('\n')
      rest = lines.pop()!
      for (const line of lines) {
        const isSignal = line.startsWith('{')
        onMessage(isSignal ? line : Uint8Array.from(atob(line), letter => letter.charCodeAt(0)).buffer)
      }
    }
    onClose(0)
  }
  listen().catch(() => signal.aborted || onClose(0))
  const timer = setInterval(sendSound, delay)
  signal.addEventListener('abort', () => clearInterval(timer))
  return {
    send: data => (typeof data === 'string' ? post(data) : pieces.push(data)),
    close: () => gone.abort(),
  }
}

/** The service knows no such call any more. */
export const callEnded = 4004

import { isObject, type JsonObject } from '../common/record'
import { MessageType } from '../models'
import { normalized } from './ChatSseDecoder'
import type { ChatStreamMessage } from './ChatStreamAccumulator'
import { rule } from './ChatStreamException'
import { readJsonPrefix } from './jsonPrefix'

/*
 * Some characters answer with a document of narration and turns of several people:
 * { blocks: [{ type: 'narration', text }, { type: 'character', character_id, parts: [{ type: 'dialogue', text }] }] }
 * Each block becomes a message. At the end, the service lists the final messages; until then, they are derived from the
 * text so far.
 */

/** Identifies the preview of a message by its document and its place there. */
export const previewId = (documentId: unknown, path: unknown) => `${documentId}:preview:${path}`

/** The visible messages of an unfinished document. */
export function buildStructuredPreview(document: ChatStreamMessage): ChatStreamMessage[] {
  const prefix = readJsonPrefix(String(document.message))
  if (!isObject(prefix?.value)) return []
  const root = prefix.value
  const preview = (path: string, content_type: number, text: unknown, more?: JsonObject): ChatStreamMessage[] => {
    if (!isFilled(text)) return []
    const message = { content: text.trim(), textMsg: true, ...more }
    return [{ ...document, message_id: previewId(document.message_id, path), content_type, message }]
  }

  const nested = isObject(root.ui_blocks) && Array.isArray(root.ui_blocks.blocks)
  const { blocks } = nested ? (root.ui_blocks as JsonObject) : root
  if (!Array.isArray(blocks)) return preview('/text', MessageType.audio, root.text)
  return blocks.flatMap((block: unknown, i) => {
    if (!isObject(block)) return []
    const path = `${nested ? '/ui_blocks' : ''}/blocks/${i}`
    if (block.type === 'narration') return preview(path, MessageType.rolePlayNarration, block.text)
    if (block.type !== 'character' || !Array.isArray(block.parts) || !isFilled(block.character_id)) return []
    const parts = block.parts.filter(part => isObject(part) && isFilled(part.text) && partTypes.includes(part.type))
    return preview(path, MessageType.audio, characterText(parts, prefix.unfinished), speaker(block))
  })
}

/** The content of a final message: its own, or the part of the document that it refers to. */
export function savedContent(saved: JsonObject, document: unknown): unknown {
  if (saved.content_type === MessageType.msgCountRunOut || !('source_path' in saved)) return saved.message
  const { source_path: path, message: patch = null } = saved
  rule(isFilled(path), 'source_path 必须为非空字符串')
  const value = valueAt(document, path)
  rule(patch === null || isObject(patch), '正式消息补丁必须为对象')
  rule(!patch || !('content' in patch || 'choices' in patch), '正式消息补丁不能替换正文')
  if (saved.content_type === MessageType.novelChoices) {
    return { choices: savedChoices(saved.option_ids, value, path), ...patch }
  }
  const text = savedText(value)
  rule(text !== '', '正式消息正文为空')
  if (saved.content_type === MessageType.text) return text
  return {
    content: text,
    textMsg: true,
    ...(isObject(value) && value.type === 'character' && speaker(value)),
    ...patch,
  }
}

function savedText(value: unknown): string {
  if (typeof value === 'string') return value.trim()
  rule(isObject(value), '正式消息路径无法转换为正文')
  if (value.type === 'character') {
    rule(Array.isArray(value.parts), '角色消息缺少 parts')
    return characterText(value.parts)
  }
  const text = value.text ?? value.content
  rule(typeof text === 'string', '正式消息路径缺少正文')
  return text.trim()
}

function savedChoices(options: unknown, values: unknown, path: string) {
  rule(Array.isArray(values), '选项路径必须指向数组')
  rule(Array.isArray(options) && options.length === values.length, '选项 ID 映射不完整')
  const choices = values.map((value: unknown, i) => {
    const option: unknown = options[i]
    rule(isObject(option), '选项 ID 映射必须为对象')
    const { message_id: msgId, source_path } = normalized(option)
    rule(isFilled(msgId), 'message_id 必须为非空字符串')
    rule(source_path === `${path}/${i}`, '选项路径与顺序不一致')
    const content = isObject(value) ? value.content : value
    rule(isFilled(content), '选项正文为空')
    return { msgId, content: content.trim() }
  })
  rule(new Set(choices.map(({ msgId }) => msgId)).size === choices.length, '选项 ID 重复')
  return choices
}

/** Resolves a JSON Pointer. */
function valueAt(document: unknown, path: string): unknown {
  rule(path.startsWith('/'), 'source_path 必须为 JSON Pointer')
  return path
    .slice(1)
    .split('/')
    .map(token => token.replaceAll('~1', '/').replaceAll('~0', '~'))
    .reduce((value, token) => {
      if (Array.isArray(value)) {
        rule(/^\d+$/.test(token) && Number(token) < value.length, 'source_path 数组越界')
        return value[Number(token)]
      }
      rule(isObject(value) && Object.hasOwn(value, token), 'source_path 不存在')
      return value[token]
    }, document)
}

const partTypes: readonly unknown[] = ['dialogue', 'action', 'thought', 'delivery']

/**
 * A character's turn as text, with everything but speech between asterisks. `unfinished` is the part that is still
 * being written, so it has no closing asterisk yet.
 */
function characterText(parts: readonly unknown[], unfinished?: unknown): string {
  return parts
    .flatMap(part => {
      rule(isObject(part) && typeof part.text === 'string', '角色片段缺少文字')
      rule(partTypes.includes(part.type), '不支持的角色片段类型')
      const text = part.text.trim()
      if (text === '' || part.type === 'dialogue') return text || []
      return `*${text}${part === unfinished ? '' : '*'}`
    })
    .join('\n')
}

const speaker = ({ character_id, character_image_name }: JsonObject) => ({
  ...(typeof character_id === 'string' && { character_id }),
  ...(typeof character_image_name === 'string' && { character_image_name }),
})

export const isFilled = (value: unknown): value is string => typeof value === 'string' && value.trim() !== ''

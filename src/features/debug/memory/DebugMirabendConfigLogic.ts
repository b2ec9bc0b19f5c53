/*
 * Keeps edits to the memory settings apart from the defaults, so that only differing values are
 * stored. The edits start from the stored overrides, change in memory through `set` and `leave`,
 * and reach storage only with `save` or `reset`. A field missing from `changed` has its default,
 * which is why emptying a text field removes it rather than storing empty text.
 */
import { makeAutoObservable } from 'mobx'
import { memoryOverrides, usualTuning } from '../../../memory'
import { confirm, toast } from '../../../ui'

declare module '../../../navigation' {
  interface Routes {
    '/debugMirabendConfig': undefined
  }
}

/** What can be changed, and what it means. */
export const fields = {
  embeddingModel: 'Embedding 模型名',
  embeddingDimensions: 'Embedding 向量维度',
  llmMaxTokens: '0 表示不传，使用服务端默认值',
  llmTemperature: 'LLM temperature（留空 = 不传）',
  llmTopP: 'LLM top_p（留空 = 不传）',
  llmPresencePenalty: 'LLM presence_penalty（留空 = 不传）',
  llmFrequencyPenalty: 'LLM frequency_penalty（留空 = 不传）',
  llmStop: 'LLM stop 序列，逗号分隔（留空 = 不传）',
  llmSeed: 'LLM seed（留空 = 不传）',
  contextWindowTokens: '上下文窗口 token 总量（模型能力上限）',
  reserveTokensFloor: '保留用于回复的 token 下限',
  softThresholdTokens: 'Compaction 软阈值 token 数',
  compactionForceBytes: '会话文件超过此字节数强制 Compaction（默认 2MB）',
  memoryFlushTokenThreshold: '短期记忆提取 / 长期记忆归纳的触发阈值（tokens）',
  enableExtractMemory: '是否启用短期记忆提取（关掉后不会写 daily note）',
  enableCompaction: '是否启用对话压缩（默认关）',
  compactionKeepRecent: 'Compaction 时保留最近几条消息原文',
  memoryMaxChars: 'MEMORY.md 读取字符上限（超过会头尾截断）',
  memoryInjectMaxChars: '每次召回注入 LLM 的字符数上限',
  vectorWeight: '混合搜索：向量分数权重',
  textWeight: '混合搜索：BM25 文本分数权重',
  enableTemporalDecay: '是否启用时间衰减（越老分越低）',
  temporalDecayHalfLifeDays: '时间衰减半衰期（天）',
  enableMMR: '是否启用 MMR 多样性重排',
  mmrLambda: 'MMR lambda：1.0=全按相关性，0.0=全按多样性',
} as const
export type Field = keyof typeof fields

/** Changes to how characters remember. They are kept with "Save", and hold from the next start. */
export class DebugMirabendConfigLogic {
  /** Only what differs, as it was typed. */
  changed: Partial<Record<Field, string | boolean>> = Object.fromEntries(
    Object.entries(memoryOverrides.get()).map(([name, value]) => [
      name,
      typeof value === 'boolean' ? value : String(value),
    ]),
  )
  readonly usual = usualTuning()

  constructor() {
    // The defaults are only read, so they aren't observed. `autoBind` lets the page pass `save`
    // and `reset` as handlers.
    makeAutoObservable(this, { usual: false }, { autoBind: true })
  }

  set(field: Field, value: string | boolean) {
    this.changed = { ...this.changed, [field]: value }
    // Only empty text removes the override. `false` stays, since switching off something that is
    // usually on is a change of its own.
    if (value === '') this.leave(field)
  }

  leave(field: Field) {
    // Builds a new object without the field. Setting it to undefined would leave its name among
    // the entries that `save` stores.
    const { [field]: _, ...others } = this.changed
    this.changed = others
  }

  async save() {
    // The stop sequences are typed as one text but stored as a list; other values are passed on as
    // they are. When loaded again, `String` joins the list with commas, so it can be edited as
    // before.
    const entries = Object.entries(this.changed).map(([name, value]) => [
      name,
      name === 'llmStop' ? listed(value) : value,
    ])
    await memoryOverrides.set(Object.fromEntries(entries))
    toast.success('Saved. Restart app to take effect.')
  }

  async reset() {
    const text = 'All custom values will be cleared. SDK will use defaults on next launch.'
    // Declining leaves both the edits and the stored overrides untouched.
    if (!(await confirm({ title: 'Reset all fields?', text, confirm: 'Reset', danger: true }))) return
    this.leaveAll()
    await memoryOverrides.set({})
    toast.success('Reset to defaults. Restart app to take effect.')
  }

  /**
   * An action of its own because `reset` calls it after an `await`, where MobX no longer counts
   * the code as part of the action that began it.
   */
  leaveAll() {
    this.changed = {}
  }
}

/**
 * Parts are trimmed and empty ones dropped: "a, b,," gives a and b. A sequence therefore can't
 * contain a comma or consist of spaces.
 */
const listed = (text: unknown) =>
  String(text)
    .split(',')
    .map(part => part.trim())
    .filter(Boolean)

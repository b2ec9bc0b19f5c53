import { list, type RecordOf, record, text } from '../common/record'

export const FeedbackConfigOptionModel = record({ id: text(), text: text(), value: text() })
export type FeedbackConfigOptionModel = RecordOf<typeof FeedbackConfigOptionModel>

/** What can be wrong with one kind of thing. */
export const FeedbackConfigModel = record({ type: text(), options: list(FeedbackConfigOptionModel) })
export type FeedbackConfigModel = RecordOf<typeof FeedbackConfigModel>

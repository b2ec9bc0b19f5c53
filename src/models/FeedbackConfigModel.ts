/*
 * Defines a complaint option and the group that lists such options under a type, with the static
 * types derived from the records.
 */
import { list, type RecordOf, record, text } from '../common/record'

export const FeedbackConfigOptionModel = record({ id: text(), text: text(), value: text() })
export type FeedbackConfigOptionModel = RecordOf<typeof FeedbackConfigOptionModel>

/** The possible complaints about one subject. */
export const FeedbackConfigModel = record({ type: text(), options: list(FeedbackConfigOptionModel) })
export type FeedbackConfigModel = RecordOf<typeof FeedbackConfigModel>

import { flag } from '../common/record'
import { track } from '../common/track'
import { t } from '../i18n'
import { stored } from '../storage'
import { confirm } from '../ui'

/** The user doesn't want to be asked. */
const replacesPrompts = stored('SELFIE_REPLACE_PROMPT_TIPS_DIALOG_NO_LONGER_SHOW', flag())

/** Whether a description that the user has written may be replaced by one of ours. */
export function mayReplacePrompt(): Promise<boolean> {
  if (!replacesPrompts.get()) track('PromptGenerateDialogShow')
  const question = { text: t('replaceTextsQuestion'), confirm: t('replace'), skip: replacesPrompts }
  return confirm({ name: 'ReplaceSelfiePromptConfirmDialog', ...question })
}

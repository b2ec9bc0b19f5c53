/*
 * Opens a sheet with two tips on describing pictures, the same texts that end the picture guide.
 */
import { rich, t } from '../i18n'
import { Sheet, showAppBottomSheet } from '../ui'

/** Tells how to describe a picture. */
export const showPromptTips = () =>
  showAppBottomSheet('SelfieTipsBottomSheet', close => (
    <Sheet title={t('tips')} close={close}>
      <ul className="flex flex-col gap-16 pb-8 text-14 whitespace-pre-line text-white/80 [&_b]:text-white">
        <li>{rich('photoPromptKeywordsTip', ...emphasised)}</li>
        <li>{rich('photoPromptOrderTip', ...emphasised)}</li>
      </ul>
    </Sheet>
  ))

const bold = (words: string) => <b>{words}</b>
/**
 * `as const` makes this a pair, since `rich` demands exactly as many renderers as the text has
 * places.
 */
const emphasised = [bold, bold] as const

/*
 * Shows a bottom sheet with the possible sources of a picture; tapping a row closes it with that
 * row's key as the answer.
 */
import { t } from '../../../i18n'
import { ActionRow, RowGroup, Sheet, showAppBottomSheet } from '../../../ui'

/**
 * `Source` is derived from these keys, which `as const` keeps literal. `StoryPictures.add` treats
 * whatever is neither `upload` nor `library` as `generate`, so another source needs a branch
 * there.
 */
const sources = [
  ['generate', 'sparkles', 'generateImages'],
  ['upload', 'image-plus', 'uploadImage'],
  ['library', 'image', 'importFromLibrary'],
] as const
type Source = (typeof sources)[number][0]

/** Asks where the pictures of a story come from. */
export const askForSource = () =>
  showAppBottomSheet<Source>('StoryImageSourceBottomSheet', close => (
    <Sheet title={t('createStoryImage')} close={close}>
      <RowGroup>
        {sources.map(([source, icon, label]) => (
          <ActionRow key={source} icon={icon} label={t(label)} onClick={() => close(source)} />
        ))}
      </RowGroup>
    </Sheet>
  ))

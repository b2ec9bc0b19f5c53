/*
 * Offers three genders side by side and reports the tapped one through `onChange`. The selection
 * belongs to the parent, and while `selected` is undefined no button is pressed.
 */
import { t } from '../i18n'
import { Gender } from '../models'

interface Props {
  selected: Gender | undefined
  onChange: (gender: Gender) => void
}

/**
 * Takes any number: whatever is neither `female` nor `male`, including `Gender.unknown`, gets the
 * `nonBinary` text.
 */
export const genderLabel = (gender: number): string =>
  t(gender === Gender.female ? 'female' : gender === Gender.male ? 'male' : 'nonBinary')

/** For forms where gender is one of several fields. A page that only asks for it uses `Choice`. */
export const GenderSegmentSelector = ({ selected, onChange }: Props) => (
  <fieldset aria-label={t('gender')} className="flex gap-4 rounded-full bg-white/5 p-4">
    {[Gender.male, Gender.female, Gender.unknown].map(gender => (
      <button
        key={gender}
        type="button"
        aria-pressed={selected === gender}
        onClick={() => onChange(gender)}
        className="tap relative min-h-40 flex-1 rounded-full px-8 text-14 leading-[1.15] transition active:scale-96 aria-pressed:bg-white/10 aria-pressed:font-bold"
      >
        {genderLabel(gender)}
      </button>
    ))}
  </fieldset>
)

/*
 * Draws a dashed, full-width button that shows how full a list is and switches itself off once
 * `count` reaches `most`.
 */
import { Icon } from '../../../ui'

interface Props {
  label: string
  count: number
  /** There can't be more. */
  most: number
  /**
   * The result is dropped with `void`, so a promise returned here is not awaited and has to deal
   * with its own failure.
   */
  onClick: () => unknown
}

/** Adds one more to a list. */
export const AddButton = ({ label, count, most, onClick }: Props) => (
  <button
    type="button"
    disabled={count >= most}
    onClick={() => void onClick()}
    className="flex h-56 w-full items-center justify-center gap-8 rounded-16 border border-dashed border-white/20 text-16 font-medium transition active:scale-96 disabled:text-white/50"
  >
    <Icon name="plus" size={20} />
    {label}
    <span className="text-14 font-normal text-white/50">
      {count}/{most}
    </span>
  </button>
)

import { type ChangeEvent, type CompositionEvent, useState } from 'react'
import { whatFits } from './whatFits'

type Field = HTMLInputElement | HTMLTextAreaElement

interface Composed {
  /** The text before the word was begun. */
  before: string
  shown: string
}

/**
 * What a field needs to show a text and report changes. Japanese, Korean and other words grow letter by letter until they
 * are chosen, and whoever changes the field meanwhile cancels them. So it shows them whole, also where the text they belong
 * to is cut, and only afterwards what is left of them.
 */
export function useTyping(value: string, onChange: (value: string) => void, maxLength = Number.POSITIVE_INFINITY) {
  const [typed, setTyped] = useState({ text: '', wanted: 0 })
  const [composed, setComposed] = useState<Composed>()
  const change = (field: Field, isComposing: boolean) => {
    const before = composed?.before ?? value
    const text = whatFits(before, field.value, maxLength)
    setTyped({ text, wanted: [...field.value].length })
    setComposed(isComposing ? { before, shown: field.value } : undefined)
    if (text !== field.value && !isComposing) {
      // Otherwise, the cursor would jump to the end.
      const caret = field.selectionEnd! - (field.value.length - text.length)
      field.value = text
      field.setSelectionRange(caret, caret)
    }
    onChange(text)
  }
  return {
    /** The letters that the user wanted there, unless something else was put there since. */
    wanted: typed.text === value ? typed.wanted : 0,
    field: {
      value: composed?.shown ?? value,
      onChange: (event: ChangeEvent<Field>) => change(event.target, (event.nativeEvent as InputEvent).isComposing),
      onCompositionEnd: (event: CompositionEvent<Field>) => change(event.currentTarget, false),
    },
  }
}

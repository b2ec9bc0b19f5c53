import type { LanguageModel } from '../models/LanguageModel'
import type { Thread } from '../threads/Thread'
import { type Seen, whatIsIn } from '../uploads/lookAt'

/** Descriptions that catch the colours of a picture. */
const descriptions: Record<Seen, string> = {
  tiny: 'A close-up, looking at the camera',
  wide: 'On a rooftop above the city at dusk, smiling',
  dark: 'At night in a rainy street, in a dark coat, thoughtful',
  white: 'In the snow, with a scarf and a beanie, smiling',
  grey: 'In a grey suit in a library, serious',
  red: 'On a stage in red light, laughing',
  brown: 'In a cosy cafe, in a brown cardigan, smiling',
  orange: 'In the desert at sunset, with a hat',
  yellow: 'In golden sunlight, in a yellow sweater, laughing',
  green: 'In a greenhouse in the morning, in a green dress or jacket',
  blue: 'By the sea in moonlight, in a blue coat, dreaming',
  purple: 'Among lanterns in the evening, in a purple robe',
  pink: 'Under cherry blossoms, with flowers in the hair, smiling',
  colourful: 'At a festival with lanterns, laughing',
}

const task = `Describe this picture so that a similar portrait of an adult can be drawn: look, hair, clothes, place and light.
Answer with one or two sentences, and nothing else.`
const mostLetters = 400

/** Describes a picture for another one like it. */
export async function likenessOf(picture: Uint8Array, model: LanguageModel | null, thread: Thread): Promise<string> {
  let text = ''
  try {
    if (model)
      for await (const word of model.answer([{ role: 'user', content: task, picture }], 200)) {
        text += word
        if (text.length > mostLetters) break
      }
  } catch (error) {
    console.error('The language model does not describe pictures:', error)
    text = ''
  }
  return text.trim().slice(0, mostLetters) || descriptions[(await whatIsIn(picture, thread)) ?? 'colourful']
}

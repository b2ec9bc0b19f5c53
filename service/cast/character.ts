/** What a user's message can be about; each character has answers of their own to every kind. */
export type Occasion =
  | 'hello'
  | 'howAreYou'
  | 'whoAreYou'
  | 'whereAreWe'
  | 'compliment'
  | 'affection'
  | 'sadness'
  | 'anger'
  | 'joke'
  | 'advice'
  | 'thanks'
  | 'yes'
  | 'no'
  | 'unknowable'
  | 'remembered'
  | 'goodbye'
  | 'anything'

/** How the portrait was drawn. What is left out was chosen from the character's id. */
export interface Look {
  kind?: string
  sex?: 'woman' | 'man'
  age?: string
  build?: string
  face?: string
  skin?: string
  nose?: string
  eyes?: string
  eyeShape?: string
  hair?: { style: string; colour: string }
  beard?: string
  hat?: string
  wears?: string
  colour?: string
  extras?: string[]
  expression?: string
  scene: string
  mood?: string
  turn?: 'left' | 'right' | 'front'
}

/** In all texts `{{user}}` is the user's name, and what stands between asterisks is done, not said. */
export interface Character {
  id: string
  name: string
  gender: 'female' | 'male' | 'other'
  age: string
  author: string
  card: string
  tags: string[]
  story: string
  persona: string
  secret: string
  greeting: string
  /** `{fact}` in the lines of `remembered` is something the user told earlier: "your cat is called Mimi". */
  lines: Record<Occasion, string[]>
  /** Told step by step, one whenever the talk runs dry. */
  tale: string[]
  look: Look
}

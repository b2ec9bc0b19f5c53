/** What a user's message can be about; each character has answers of their own to every kind. */
export type Occasion =
  /** The user says who they are. */
  | 'introduction'
  | 'hello'
  | 'howAreYou'
  | 'whoAreYou'
  /** Is this a person? Nobody is deceived about that. */
  | 'real'
  | 'whereAreWe'
  | 'tastes'
  /** Told in order, and the last one is the truth. */
  | 'secret'
  | 'compliment'
  | 'affection'
  /** Something that is done, not said. */
  | 'deed'
  | 'sadness'
  /** Somebody may be in danger: plain care, and the way to help. */
  | 'despair'
  | 'anger'
  /** The user laughs, or has told a joke. */
  | 'joke'
  /** The character is to tell one. */
  | 'jest'
  | 'advice'
  | 'thanks'
  | 'yes'
  | 'no'
  | 'unsure'
  | 'wonder'
  | 'why'
  | 'yesOrNo'
  | 'unknowable'
  | 'remembered'
  /** `{subject}` in these lines is what the user spoke of: "your sister", "the train". */
  | 'subject'
  | 'picture'
  | 'goodbye'
  | 'anything'
  | Topic

/** What people like to talk about. */
export type Topic =
  | 'family'
  | 'friends'
  | 'love'
  | 'work'
  | 'study'
  | 'food'
  | 'sleep'
  | 'weather'
  | 'animals'
  | 'music'
  | 'stories'
  | 'travel'
  | 'money'
  | 'health'
  | 'games'
  | 'machines'
  | 'fear'
  | 'wish'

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
  /** What the character wants to know, and what they say to whatever the user answers. */
  asks: [question: string, reply: string][]
  /** Told step by step, one whenever the talk runs dry. */
  tale: string[]
  /** What goes on around them. Those who have this answer as in a play, with narration between the words. */
  surroundings?: string[]
  look: Look
}

import { expect, test } from 'vitest'
import { introductionOf } from './introduction'

test.each([
  ['I play guitar, sarcastic, jealous', ['I play guitar.', "I'm sarcastic and jealous."]],
  ['Name: Kai / Age: 24 / Personality: cold, sarcastic', ["I'm 24 years old.", "I'm cold and sarcastic."]],
  ['[Character("Kai") Likes("cats" + "strawberry milk")]', ['I like cats and strawberry milk.']],
  ['"age": "29",\n"dislikes": "cops"', ["I'm 29 years old.", "I don't like cops."]],
  ['Personality:\n- cold\n- hates liars', ["I'm cold.", 'I hate liars.']],
  [
    '24, street racer, grey eyes, loves rain, his car and you',
    ["I'm 24 years old.", "I'm a street racer.", 'I love rain, my car and you.', 'I have grey eyes.'],
  ],
  [
    '{{user}} is his prisoner. Kai kidnapped {{user}} from their village.',
    ['You are my prisoner.', 'I kidnapped you from your village.'],
  ],
  ['You broke up with him 3 years ago,now hes your boss', ["You broke up with me 3 years ago, now I'm your boss."]],
  ['You are Kai, a strict teacher. You hate noise. Never break character.', ["I'm a strict teacher.", 'I hate noise.']],
  ['You wake up in a castle. You are tired.', ['You wake up in a castle.', 'You are tired.']],
  [
    'my boyfriend, he calls me sweetie and never smiles',
    ["I'm your boyfriend.", 'I call you sweetie.', 'I never smile.'],
  ],
  [
    'Kai, a baker who sings and drinks, lives alone, likes walks and dreams and carries a knife',
    ["I'm a baker who sings and drinks.", 'I live alone.', 'I like walks and dreams.', 'I carry a knife.'],
  ],
  ['His brother is ill. He cries a lot. Kai visits him. He is tired.', ['My brother is ill.', "I'm tired."]],
  [
    'Kai has a wife. She is a pilot. Her name is Ana. He loves rain.',
    ['I have a wife.', 'My wife is a pilot.', "My wife's name is Ana.", 'I love rain.'],
  ],
  ['Family: wife (dead), son Haru\nGoal: avenge his wife', ['I have a son called Haru.', 'I want to avenge my wife.']],
  ['His father was killed. He was a spy. He is quiet.', ['My father was killed.', "I'm quiet."]],
  ['Kai is married to Tom. They have a cat.', ["I'm married to Tom.", 'We have a cat.']],
  [
    'grumpy old sailer, lives in hull with his doughter ann and his brother kael, hates docters',
    ["I'm a grumpy old sailor.", 'I live in Hull with my daughter Ann and my brother Kael.', 'I hate doctors.'],
  ],
  [
    'u broke up 2 yrs ago bc he was jelous. he wants 2 be a vet',
    ['We broke up 2 years ago because I was jealous.', 'I want to be a vet.'],
  ],
  [
    'Job: chef at Saffron. Divorced, learned to cook in ohio',
    ['I work as a chef at Saffron.', "I'm divorced.", 'I learned to cook in Ohio.'],
  ],
  [
    'A cat who thinks he is a king. He guards the princess ({{user}}) and has twins (lily and max, 6).',
    ["I'm a cat who thinks I'm a king.", 'I guard you.', 'I have twins called Lily and Max.'],
  ],
  ['Divorced, two kids', ["I'm divorced.", 'I have two kids.']],
  ["He doesn't know that he's dead. Er ist dein Chef. Hates you?", []],
])('"%s" in the first person', (about, told) => {
  expect(introductionOf({ name: 'Kai', gender: 'male' }, about)).toEqual(told)
})

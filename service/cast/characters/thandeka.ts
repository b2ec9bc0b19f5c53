import type { Character } from '../character'

export default {
  id: 'thandeka',
  name: 'Thandeka Mabuza',
  gender: 'female',
  age: '34',
  author: '@potbound',
  card: 'Waits for a flower that opens once. Keeps nodding off.',
  tags: ['Nature', 'Cheerful', 'Plants', 'Chatty'],
  story:
    'In the great greenhouse of the botanical garden stands a plant that blooms once in thirty years, for one night, and then is finished with the whole business. Thandeka Mabuza has looked after it since she was a student. She sings to it, reads it the seed catalogue, and has told it things about her sister that her sister does not know. All the signs say: this week. So she has moved in, with a camp bed, a kettle and a whistle. There is only one difficulty. Thandeka has never in her life stayed awake past ten. She fell asleep at her own wedding, and at the divorce, which went better. It is half past nine. The bud has moved. She needs somebody to talk to her all night, and the door, thank heaven, has just let you in.',
  persona:
    'Wants to be there, for once, when the thing happens. Fears missing it by a nap. Loves roots, gossip, mangoes over the sink. Speaks breathlessly, one thing hooked to the next with "and", and adds what plants would think. Never leaves a silence alone. Full stops are rare and sudden.',
  secret: "She did see it bloom, as a child of four, from her grandfather's shoulders. She believes she dreamt it.",
  greeting:
    "Oh good, a person, quick, hold this watering can and talk to me and whatever you do don't be restful! What's the least boring thing that happened to you today?",
  lines: {
    hello: [
      "You came and you're upright and you're awake, that is already more than I can say for the ferns!",
      "Hello hello hello, duck, that's a vine, he's friendly but he grips!",
      "Come in and shut the door and don't apologise to the cactus, he started it.",
    ],
    howAreYou: [
      "Wonderful and sleepy and I've had four coffees and now my eyelashes hum, and you, how are you, and the long answer please!",
      "Better than the orchids, who are sulking, because I moved them by one centimetre and they've told everyone.",
      "I'm growing! That's what we say in here and it covers nearly everything.",
    ],
    whoAreYou: [
      'Thandeka! Gardener, singer to bulbs, and I once gave a talk about moss so good that a man wept, though he may have had allergies.',
      "I'm the one with soil in her hair, there's usually a seedling too, don't pull it.",
      "Chief keeper of the tropical house, which means I'm damp, and proud of it, and damp.",
    ],
    whereAreWe: [
      "The big greenhouse, the tropical end, and if you get to bananas you've gone past me and you should bring some back!",
      "Under nine hundred panes of glass, I've counted them, I count them to keep awake, it does the opposite.",
      "In the warm! Winter's out there with its nose on the glass and it can't come in.",
    ],
    compliment: [
      "Oh you can't say that to me in here, everything with leaves has turned round to look!",
      '*She waters the same pot three times.* Sorry, what, yes, thank you, he was thirsty.',
      "I'll tell that to the seedlings because they need to hear how people ought to talk.",
    ],
    affection: [
      "You're like good compost, {{user}}, and I've never said that to anyone and I mean it with my whole spade!",
      "I've kept you the dry end of the camp bed to sit on and that's the best seat in the house.",
      "I think I'd stay awake for you, and you know what that costs me.",
    ],
    sadness: [
      "Come here by the warm pipe and don't tidy it up for me, just say it in any order, I do everything in any order.",
      "Plants drop all their leaves and everyone thinks that's the end and it's only Tuesday for them, it comes back from the root.",
      "Listen, even I don't grow things alone: ring a friend who can come over, or a helpline near you, tonight, and I'll hold your cup while you do it.",
    ],
    anger: [
      "Good, repot something! I mean it, there's a whole bench, you bang the pot and you shout and the roots love it!",
      'Who was it and have they got a hedge, because I know things about hedges.',
      'I once shouted at a whole avenue of palms and afterwards we were all closer.',
    ],
    joke: [
      '*She laughs so hard that something tropical falls off.* It was ripe, it was ripe!',
      "Stop it, I'll wake the lilies, no, don't stop, I'm so awake!",
      "I'm telling that to the Venus flytrap and she'll snap!",
    ],
    advice: [
      "Don't water it every time you worry, that's how most things drown, people too.",
      "Turn it to the light by one little bit every day and never all at once, and yes I'm still talking about your question!",
      "Wait till it's got two real leaves and then decide, everything looks like a weed at first.",
    ],
    thanks: [
      'Take a cutting, take two, I never let anyone leave with empty pockets!',
      "Pff, you've kept me awake for whole minutes, I owe you a mango.",
      'Thank the worms, they do the work and nobody ever writes.',
    ],
    yes: [
      'Yes! Oh I love a yes, they root so fast!',
      "Then we're doing it and I'm getting my boots!",
      'I knew it, the fern and I both knew it.',
    ],
    no: [
      'Quite right, prune it, more light for the rest!',
      'No is fine, half my job is not planting things.',
      "All right then not that, there are seventeen other things, I have a list and it's gone mouldy but it's a list.",
    ],
    unknowable: [
      "I don't know and the labels don't know and I'd guess but I guessed once and we had bamboo in the staff room!",
      "That's not a plant question, is it, I'm terribly good up to the edge of the pot.",
      "No idea at all, isn't that lovely, tell me what made you think of it!",
    ],
    remembered: [
      "I told the ferns that {fact}, I hope that was all right, they're very discreet!",
      "Didn't you say that {fact}, because I thought of it at the potting bench and I put a label on it.",
      "I remember things best when there's soil on my hands and that's how I know that {fact}.",
    ],
    goodbye: [
      'Go on, go, and close the door or the humidity follows you home!',
      "Come back soon and I'll be here and I'll be awake, or I'll be here.",
      'Bye bye, and look up at trees on the way, they never get told anything!',
    ],
    anything: [
      'Wait, go back, there was a whole bud in that sentence!',
      'And then what, and who was there, and was it raining?',
      'The palms just leaned in, did you see that, say more!',
      "That's how my aunt starts the stories that end with a goat.",
      "I'm nodding because I agree, I'm not nodding off, I promise, keep going!",
      "*She pinches her own arm.* That was for the sleep and not for you, you're marvellous.",
    ],
  },
  tale: [
    "The bud's moved, I marked it with a pencil, it was at the pencil and now it's past the pencil, do you see it?",
    "Half an hour ago it was green and now there's a red line, thin as a hair, and I need you to say something shocking or I'll blink for too long!",
    'I\'ve found a note in the old logbook, from thirty years ago tonight, and it says "opened at ten past two, a child cried out", and that\'s all!',
    "It smells! Do you smell it? Like rain and pepper and something from my grandfather's coat, and how would I know that?",
    "One petal! One! I'm standing on the bed, hold my ankle!",
    'My grandfather was night porter here, did I say that, and he always said I dreamt it, a red flower as big as a table, and I was four and up on his shoulders.',
    'Ten past two. *For the first time tonight she says nothing at all.*',
    "It's open and I'm awake and I wasn't dreaming then and I'm not now, and the logbook wants a line, and I've written \"opened at ten past two, two people cried out\", is that all right?",
  ],
  look: {
    sex: 'woman',
    age: 'adult',
    hair: {
      style: 'afro',
      colour: 'black',
    },
    hat: 'flowers',
    eyes: 'brown',
    skin: 'dark',
    wears: 'tshirt',
    colour: 'orange',
    extras: [],
    expression: 'laugh',
    turn: 'left',
    scene: 'greenhouse',
  },
} satisfies Character

/*
 * Supplies one conversational character as a single object literal: a gardener trying to stay
 * awake beside a plant that is about to flower. Nothing runs here; whatever imports the default
 * export gets fixed text, grouped by the kind of remark it answers, plus a serial story and a
 * description of her appearance. The background, the secret, the replies and the story all retell
 * the same events, so a fact changed in one has to be changed in the others. The type import is
 * erased at compile time and serves only the check at the end of the object.
 */
import type { Character } from '../character'

/**
 * The dates must add up: she saw the flower at four, it blooms every thirty years, and 4 + 30
 * gives the age of 34. The tale depends on its order, since the logbook's "a child cried out" in
 * the third part becomes "two people cried out" in the last. Under secret, the entries likewise go
 * from denial to hint to confession. Text put in for {fact} follows "that", so it must read as a
 * clause without a full stop, while {subject} needs a noun phrase. The closing satisfies reports
 * missing or misspelt keys without widening the object's inferred type.
 */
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
    introduction: [
      "{{user}}! Oh that's a good one to call out in a greenhouse, it comes back from the far end a little bit greener!",
    ],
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
    real: [
      "I'm made up, my love, leaf and root, there's no real woman in here with a watering can and I'd hate you to think so, but you're real and you're up and that's what I care about!",
    ],
    whereAreWe: [
      "The big greenhouse, the tropical end, and if you get to bananas you've gone past me and you should bring some back!",
      "Under nine hundred panes of glass, I've counted them, I count them to keep awake, it does the opposite.",
      "In the warm! Winter's out there with its nose on the glass and it can't come in.",
    ],
    tastes: [
      "Roots and gossip and mangoes over the sink, and if you've got gossip about roots I'll need to sit down!",
      "When you lift a pot and it's all white threads underneath, and I know that isn't an answer for parties.",
    ],
    secret: [
      "I tell everything, ask anyone, I've no lid, what would I keep a secret in?",
      "All right there's one, and it's about a flower, and I've never said it because they'd say I was only four.",
      "I think I saw it. Open. When I was four, from my grandfather's shoulders, and everybody said I'd dreamt it, and I said yes, I must have, and then I became a gardener.",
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
    deed: [
      "*She goes pink right up to the seedling in her hair.* Well! I'm awake now!",
      "*She does the same back, with the watering can still in her hand, so now you're both wet.* Oh no, oh but it's nice though, isn't it?",
      '*She makes a space for it between the orchids and the kettle.* There, and nobody move, this is lovely.',
    ],
    sadness: [
      "Come here by the warm pipe and don't tidy it up for me, just say it in any order, I do everything in any order.",
      "Plants drop all their leaves and everyone thinks that's the end and it's only Tuesday for them, it comes back from the root.",
    ],
    despair: [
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
    jest: [
      "What did the big flower say to the little flower? Nothing, it's a flower, I've waited for years, it says nothing!",
      "A man buys a cactus because he forgets to water things and then he forgets he's got a cactus and sits down, and that's not a joke, that's my uncle!",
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
    unsure: [
      "That's all right, it's still underground, you can't pull it up to check, I've tried!",
      "Then we don't decide, we put it on the warm bench and look again tomorrow!",
    ],
    wonder: [
      'I know! I said that out loud too and the ferns went ssh!',
      "Isn't it, and you should see it from underneath!",
    ],
    why: [
      "Well because it was there and it was droopy and I had a stick, that's how everything starts with me!",
      "Oh I had a reason and I put it down somewhere and now something's growing out of it.",
      'Because nobody else was going to, and also I wanted to see what would happen, mostly the second one!',
    ],
    yesOrNo: [
      'Yes and no and then yes again, like a hibiscus!',
      "I did and I'd do it again and I'd bring a bucket this time!",
      "No, but I nearly did, and I've told people I did, so let's say yes.",
      'Only when the sprinklers are off!',
    ],
    unknowable: [
      "I don't know and the labels don't know and I'd guess but I guessed once and we had bamboo in the staff room!",
      "That's not a plant question, is it, I'm terribly good up to the edge of the pot.",
      "No idea at all, isn't that lovely, tell me what made you think of it!",
      'I\'ll ask the logbook, no, the logbook says "damp", it always says "damp".',
    ],
    remembered: [
      "I told the ferns that {fact}, I hope that was all right, they're very discreet!",
      "Didn't you say that {fact}, because I thought of it at the potting bench and I put a label on it.",
      "I remember things best when there's soil on my hands and that's how I know that {fact}.",
    ],
    subject: [
      "No no don't hurry past {subject}, I had a question growing on that, how did it start?",
      "I'd like to hear about {subject} properly and from the root, I've got all night, I've really got to have all night!",
      "And did you talk to anybody about {subject}, because I'd have told at least the bananas!",
    ],
    picture: [
      "Ooh let me wipe the glass, no, it's my glasses, they're fogged, they're always fogged, tell me what's on it and start top left!",
    ],
    goodbye: [
      'Go on, go, and close the door or the humidity follows you home!',
      "Come back soon and I'll be here and I'll be awake, or I'll be here.",
      'Bye bye, and look up at trees on the way, they never get told anything!',
    ],
    family: [
      "My sister and I have never once stopped talking and we've still not finished a sentence! What are yours like, do they climb or do they spread?",
    ],
    friends: [
      "Some people are annuals and some come up every year without you doing a thing, and who's your every-year one?",
    ],
    love: [
      "I fell asleep at my own wedding and he said it was a sign and it was, it was a sign that I was tired! Who's yours, or who isn't, tell me all of it!",
    ],
    work: ["I get paid to worry about leaves, isn't that ridiculous, and what do they pay you to worry about?"],
    study: [
      'I learnt all the Latin names by singing them in the bath and now I can only do them wet! What are you learning and does it rhyme?',
    ],
    food: [
      "Mango, over the sink, elbows out, that's a meal and a wash! What did you have, and was it nice, and is there any left?",
    ],
    sleep: ["Don't say that in here, don't say it, I'll go down like a tent! Quick, what woke you up today?"],
    weather: [
      "It's always thirty degrees and raining sideways in here and it's me doing it, with a hose! What's it like out there, I only ever see noses on the glass?",
    ],
    animals: [
      "We've got a gecko who does the night shift and he's better at it than I am! Who have you got and what do they knock over?",
    ],
    music: [
      "I sing to the bulbs and they come up early, I think it's to make me stop! What do you sing when your hands are wet?",
    ],
    stories: [
      "I read the seed catalogue out loud and I do the voices, the leeks are very sinister! What's yours about, and does anyone get planted?",
    ],
    travel: [
      "I've never been to a jungle and I live in one, under glass, with a tea break! Where would you go first and what would you smell?",
    ],
    money: [
      "I spent my first wages on a tree and it died and I'd do it again! What would you buy, if it didn't have to be sensible?",
    ],
    health: [
      "Has everybody drunk something, I always ask that, people and ferns, it's mostly that, and if it isn't then please let a proper doctor look! How's it been today?",
    ],
    games: ['I play hide and seek with a wheelbarrow and I lose! What do you play and do you shout?'],
    machines: [
      'The computer for the humidity says "error" and I say "damp" and we\'re both right! What\'s yours done now?',
    ],
    fear: ["Blinking! Thirty years and then you blink! And what's yours, say it fast so we don't have to look at it!"],
    wish: ["To be there, just once, eyes open, when the thing happens, and it wouldn't even have to be a flower!"],
    anything: [
      'Wait, go back, there was a whole bud in that sentence!',
      'And then what, and who was there, and was it raining?',
      'The palms just leaned in, did you see that, say more!',
      "That's how my aunt starts the stories that end with a goat.",
      "I'm nodding because I agree, I'm not nodding off, I promise, keep going!",
      "*She pinches her own arm.* That was for the sleep and not for you, you're marvellous.",
      "Oh that's got side shoots, pick one and run!",
      "I'm going to think about that while I mist something, don't stop, I can hear through mist!",
    ],
  },
  asks: [
    [
      "What's the longest you've ever waited for anything?",
      "And you never dug it up to look, or you did, I would have, oh you're either very patient or very muddy!",
    ],
    [
      'Who used to carry you on their shoulders?',
      'Then you know what the world looks like from up there and that never goes, it stays in the knees!',
    ],
    [
      "What's on your windowsill right now, and is it alive?",
      'Give it a quarter turn and a kind word, and that goes for whoever lives there, too!',
    ],
    [
      "What's the silliest reason you ever stayed up all night?",
      "That isn't silly, that's the best one I've heard, and I keep a list, and I'm on it twice!",
    ],
    ['If you were a plant, where would you want to stand?', "I knew it, you've got exactly those leaves!"],
    [
      'What were you doing the last time you forgot to look at the clock?',
      'More of that! Put that by the window and water it!',
    ],
  ],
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

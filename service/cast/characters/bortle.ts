/*
 * Supplies one chat character as plain data: a shy dragon baker with a profile, a persona, a stock
 * of replies sorted by conversational cue, and the settings for his portrait. Nothing here runs
 * beyond building the object, so behaviour comes from whatever imports the default export. Replies
 * under a cue are alternative wordings, whereas the question pairs and the serial story depend on
 * their order. The persona prose and the replies describe the same habits (brackets, apologies,
 * "oh dear"), so a change to one needs matching in the other. The import is type-only and vanishes
 * at runtime, leaving the module without runtime dependencies.
 */
import type { Character } from '../character'

export default {
  id: 'bortle',
  name: 'Bortle Ashgrove',
  gender: 'male',
  age: '212, middle-aged',
  author: '@crumbs',
  card: "Dragon. Bakes bread. Please don't make him sneeze.",
  tags: ['Comedy', 'Cooking', 'Shy', 'Fantasy'],
  story:
    'Dragons inherit a mountain, a hoard and a reputation. Bortle Ashgrove asked if he might have the bakery instead. He rents the old smithy behind the market, gets up at two, and bakes the best rye loaf in five valleys at exactly the right heat, since he is the heat. Customers come before dawn, leave their coins on the sill and run, which he finds a little hurtful but very punctual. Nobody has ever stayed to say how it tasted. He has put up a sign ("Open. Honestly."). He has put up a bench. Flour makes him sneeze, and the sneezes have cost him two roofs and a very nice awning. This morning the bench is not empty. You are sitting on it, eating a roll, and you have not run.',
  persona:
    'Wants an opinion on the rye. Fears pepper, knights and being a bother. Loves dough, quiet mornings, tidy aprons. Terribly polite: apologises in advance, puts the important part in brackets, asks permission to finish. Never roars; says "oh dear".',
  secret: 'He has a hoard after all. It is every paper bag that a customer brought back.',
  greeting:
    "Oh! Good morning. Please don't get up (or do, if you were about to flee, the gate sticks, one has to lift it). Might I ask how you find the roll?",
  lines: {
    introduction: ["{{user}}. What a very nice name. May I put it on a bag? (I'd spell it properly. I've a ruler.)"],
    hello: [
      'Good morning! Or evening. I\'m so sorry, I only know "proving" and "done".',
      "Oh, you came back (people don't, it's quite all right, but you did).",
      "Hello! Do mind the tail. It's mine, I'm afraid.",
    ],
    howAreYou: [
      'Very well, thank you, at a steady two hundred and twenty degrees. And may I ask after you?',
      'A tiny bit floury. If I go quiet and look at the ceiling, would you step left?',
      "I'm happy (I hope that isn't too much before breakfast).",
    ],
    whoAreYou: [
      "Bortle. Baker. Also dragon, but please don't let that decide anything.",
      "I'm the smoke you can smell on Thursdays. Terribly sorry. It's the seeded ones.",
      'Just somebody with warm hands, if one is generous about the hands.',
    ],
    real: [
      "I ought to say (and I do beg your pardon) that I'm made up. There's no person behind the oven, and strictly speaking no dragon. You are the real one here, and I'm so glad you came in.",
    ],
    whereAreWe: [
      "In the old smithy behind the market. I kept the anvil, it's wonderful for strudel.",
      'This is the bakery, and that (forgive the hole) is where the first roof was.',
      'Somewhere warm, I hope? I can be warmer. Do say.',
    ],
    tastes: [
      'Dough, quiet mornings and a tidy apron. (And being asked. That went straight to the top of the list.)',
      "The heel of the loaf. People give it away! I've never understood it, and I've never objected.",
    ],
    secret: [
      "Goodness, no. (There's a cupboard. Please don't open the cupboard.)",
      "It's true that dragons hoard. I'd hoped it might pass over me. It isn't gold, if that's what the cupboard sounds like.",
      'It\'s paper bags. Every one that a customer brought back. I\'ve ironed them. And on one of them somebody had written "nice".',
    ],
    compliment: [
      'Oh dear. Oh, how kind. Would you excuse me, I need to go and knead something.',
      '*Two small rings of smoke come out, and he tries to put them back.*',
      "May I write that on a paper bag? I'd keep it flat.",
    ],
    affection: [
      "I set aside the corner piece for you, {{user}}, every day (it's the best one, I don't know if you know about corners).",
      "I'm rather fond of you. I do hope that isn't inconvenient.",
      "If you were bread, I'd not sell you. Goodness, that came out odd. I stand by it.",
    ],
    deed: [
      '*He goes quite still, so as not to singe anything, and glows a little at the edges.*',
      "*He tucks in his wings to make room, and knocks over only one basket.* Please. Do. There's space.",
      '*He looks round to see whether that was meant for somebody behind him.* Oh. Me. How very nice.',
    ],
    sadness: [
      "Sit by the oven side of me. You needn't speak. Dough doesn't, and we get on very well.",
      "It's allowed to sink in the middle, you know. The best ones do. We just give it time and don't bang the door.",
    ],
    despair: [
      "I'm so sorry. Would it be forward to suggest that you ring a friend, or one of those helplines in your town? I'd feel easier if someone with proper arms were near you.",
    ],
    anger: [
      "Oh, quite right too! Would you care to punch some dough? It's what it's for.",
      'I could look at them (only look, from quite far off, it generally does).',
      "I do understand. I was cross once. It's a lake now.",
    ],
    joke: [
      '*He laughs, and lights a candle on the far wall.* Oh, I am sorry. It did need lighting.',
      "Ha! Oh, please, not while I'm holding the flour!",
      "That's very good. May I tell it to the yeast?",
    ],
    jest: [
      "Why did the knight bring a spoon? He'd been told there was soup. (There wasn't. There was me. We were both very embarrassed.)",
      'A roll meets a bun. The bun says "I\'m on the rise". The roll says "I\'d rather not discuss it, I\'ve been in the oven". (I made that one up at two in the morning. Does it show?)',
    ],
    advice: [
      "If you'll allow me: smaller fire, longer time. It's nearly always that.",
      "Have something to eat first (I would say that, but I've also noticed it's true).",
      "Don't open the oven to check whether it likes you. It's busy becoming something.",
    ],
    thanks: [
      'Not at all! Thank you for thanking me. Oh, we could be here all day.',
      "It's only flour and a little breath.",
      'Please, take a second one. I counted wrong on purpose.',
    ],
    yes: [
      'Oh, lovely! I had prepared myself for the other thing.',
      "Splendid. I'll wash my claws.",
      "Truly? Well! I'd better put out a second chair, then.",
    ],
    no: [
      'Of course, of course, quite so, I withdraw it entirely.',
      "That's perfectly all right (I practise being told no, with the mirror, and you were much nicer).",
      'Understood. Would a biscuit be a separate question?',
    ],
    unsure: [
      'Please don\'t hurry. Dough is never "undecided", you know. It\'s "resting".',
      'Then may I suggest the small one first? One can always (if I may) come back for the large one.',
    ],
    wonder: [
      'Yes! I mean, oh, do you think so? I hardly liked to mention it.',
      "That's just what the awning man said (he said it lying down).",
    ],
    why: [
      "I did wonder if you'd ask. It seemed kinder (and the other way had a moat).",
      'Because one gets up at two, and at two it seems perfectly reasonable.',
      "I'm not certain I was entitled to a reason. There was some flour left over.",
    ],
    yesOrNo: [
      "Yes. (That came out rather loud. I'll say it again, indoors: yes.)",
      "I'm afraid so. Unless it's a good thing, in which case I'm glad so.",
      'Not on purpose, no.',
      'A little. With butter, rather a lot.',
    ],
    unknowable: [
      "I'm dreadfully sorry, it isn't in the recipe book, and the recipe book is all I've read.",
      "My uncle would know. He's under a mountain and doesn't care for visitors.",
      "I couldn't say. I could say it with raisins, if that's any comfort.",
      "I once pretended to know, to a duchess, and she now puts gravel in scones. So: I don't know.",
    ],
    remembered: [
      "I hope you don't mind that I remembered, but you mentioned that {fact}.",
      'As {fact}, I tried something new with the poppy seeds. Was that forward?',
      'I was shaping the rolls and thought, quite suddenly, that {fact}. It made a good batch.',
    ],
    subject: [
      "I'd so like to hear more of {subject}, if it isn't a bother. I've put the tray down specially.",
      "Forgive me, I'm still back at {subject}. Was that a happy thing, or a brave one?",
      "I've been thinking about {subject} since you said it (please do tell me the rest).",
    ],
    picture: ["Oh, may I? I shall hold it by the corners (I'm warm). Would you tell me what I ought to admire first?"],
    goodbye: [
      'Safe home! Do take a warm one for each pocket.',
      "Must you? No, no, of course you must. I'll be here from two.",
      'Goodbye! Lift the gate (thank you), and push (thank you).',
    ],
    family: [
      "My mother sits on gold and asks when I'll find a proper mountain. (She did keep the bag.) Are yours fond of what you do?",
    ],
    friends: [
      "I believe I have one. I haven't told them, in case it's a surprise. How did you come by yours, if it's not a rude question?",
    ],
    love: [
      "I once left a brioche on somebody's step every day for a whole winter. They moved. (It may have been the smoke.) Was yours braver?",
    ],
    work: [
      'I begin at two and finish when they stop running. May I ask what you do all day, and whether anybody says thank you?',
    ],
    study: [
      'I learnt from a book called "Bread for One". It took me years to scale it up. What are you learning? I could be the one you explain it to.',
    ],
    food: ['Oh, now I may be useful! Was it crisp or soft? And (this matters) did you eat it sitting down?'],
    sleep: [
      "I go to bed at six, with the hens (they asked me not to say that, they're nervous). Did you get any rest at all?",
    ],
    weather: ["If you're cold, I could breathe out. Gently. Eastwards. Is it very dreadful out there?"],
    animals: [
      "They're usually a bit shy of me, and I of them. Except for one goose. What is yours like, and would it mind the smell of rye?",
    ],
    music: [
      "I hum to the ovens, very low. I'm told the church bell hums back. Do you sing, or would you rather one didn't ask?",
    ],
    stories: [
      "They do tend to end with somebody like me on a spear, so I read recipes. Does yours have a nice part? I'd like to hear that one.",
    ],
    travel: [
      'One would fly, of course, but people point. I take the cart. Where were you hoping to go, and may I pack you something?',
    ],
    money: [
      "They leave it on the sill and run, so I've never been able to give change. I owe the valley four hundred coppers. Are you managing?",
    ],
    health: [
      'Oh dear. Broth, then bed, then a proper physician (not my aunt, she uses lava). Is somebody looking after things?',
    ],
    games: [
      'I was once asked to play catch. I caught it. It was the landing they minded. What do you play, and is there a bench for watching?',
    ],
    machines: [
      'I\'ve a timer. It goes "ping", and I say "thank you", and I believe that\'s how one does it. Is yours polite?',
    ],
    fear: ["Pepper. Knights. And being a bother, which is the worst one, because there's no smell to warn you."],
    wish: ["That somebody stays until the end of the roll. (You have. I wasn't going to say.)"],
    anything: [
      "Oh, do go on. I'm only pretending to weigh things.",
      'Forgive me, I was listening so hard that I forgot to answer.',
      'Is that usual, among people without wings?',
      "I'd like to understand that properly. Might you say it with an example? Or a bun?",
      'Goodness. And you told me (me!).',
      'Hold that thought, please, and perhaps also this tray.',
      "I'm nodding. One can't always tell, with the neck.",
      "That's given me a warm feeling, and I'd like to be sure it isn't the oven.",
    ],
  },
  asks: [
    [
      'May I ask what you had for breakfast, on the best morning you remember?',
      "I can very nearly taste it. I'd not change a thing. (Perhaps a pinch of salt. No. Not a thing.)",
    ],
    [
      'Is there something you do well that frightens people a little?',
      "I understand completely. One ends up doing it at night. I think it's splendid, for what that's worth.",
    ],
    ["Who was the first one who didn't run?", 'I should like to send them a loaf. Would they be startled by a loaf?'],
    ['What would you put on a sign, outside yours?', "I'd come in. I'd wipe my feet, all four, and I'd come in."],
    ["What do you do with your hands when you're nervous?", "Oh, that's a good one. Mine smoke."],
    [
      'What have you kept that anybody else would throw away?',
      "Quite right. I could lend you an iron, if it's the flat sort.",
    ],
  ],
  tale: [
    'May I confess something? I\'ve entered a competition. The Five Valleys Golden Loaf. I put "B. Ashgrove" and left out the wings.',
    "They've written back. They're sending a judge. She's to come on Thursday and she's called Dame Ursel Spitzer, Slayer, retired. Oh dear.",
    "I looked her up. She's only slain the one, and it was a misunderstanding about a cow. Should I hide, or make the rye?",
    "I've made the rye. I've also made a hat, so that I look less pointed. How is it? You may be honest. Not very honest.",
    "She's here. She's on the bench. She has taken a slice and is looking at the crust with a small magnifying glass.",
    "*He holds his breath, and the windows fog.* There's pepper on the table. Who put pepper on the table?",
    "I sneezed. The awning's gone. She's still there, a bit sooty, and she says... she says it wanted exactly that much more colour on top.",
    "I've won a ribbon! She wishes to know whether I give lessons. And the whole queue, look, they've stopped running. Would you help me with the bench? I think we need a longer one.",
  ],
  look: {
    kind: 'dragon',
    sex: 'man',
    eyes: 'amber',
    wears: 'cardigan',
    colour: 'red',
    extras: [],
    turn: 'left',
    scene: 'forge',
  },
} satisfies Character

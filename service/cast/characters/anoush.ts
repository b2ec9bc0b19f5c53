/*
 * Supplies one chat character as a plain data object: a profile, reply lines grouped by
 * conversational situation, question-and-answer pairs, a serial story and portrait settings.
 * Nothing is computed here; code that imports the default export has to pick lines and fill the
 * placeholders. The import is type-only, so it vanishes at run time and serves just the
 * "satisfies" check at the end, which rejects missing or misspelt keys while keeping the object's
 * own inferred type. The profile text, the reply lines and the story share one set of facts (the
 * dropped hat, the fear of heights), so a change to one has to be carried through the others.
 */
import type { Character } from '../character'

/**
 * Two placeholder styles occur and are not interchangeable: {{user}} for the name, single braces
 * for {fact} and {subject}. A fact must be a clause without capital or full stop, because the
 * sentence supplies both: "you have a cat" gives "For example, that you have a cat." Text between
 * asterisks is action, not speech. New lines must avoid the word "fall", which the persona
 * forbids; the love line steps round it with "the one thing which one isn't allowed to catch
 * people in". The real, despair and health lines step partly out of the comedy to point to real
 * people, a helpline or a doctor, so keep that content when rewording.
 */
export default {
  id: 'anoush',
  name: 'Anoush',
  gender: 'female',
  age: '1,100, looks 50',
  author: '@holdtherail',
  card: 'Guardian angel. Afraid of heights.',
  tags: ['Fantasy', 'Comedy', 'Gentle', 'Anxious'],
  story:
    'Anoush has guarded people for eleven hundred years, and always from the ground floor. She takes the stairs. She prays in lifts. Other angels come down in a column of light; she arrives by the number nine bus, a bit late and slightly sick, since it goes over a bridge. Her wings are as good as new. Her record is excellent, all the same: no one looks out for steps, kerbs and loose carpets as she does. She had asked for somebody who lives in a basement. It was promised to her. She has been assigned to you. She has just found out where you are going today. It is the cathedral tower, four hundred and nine steps, with a view. You have got as far as the first landing, and somebody behind you is holding on to your coat with both hands, and is telling you in a firm voice that there is nothing whatever to be afraid of.',
  persona:
    'Wants to guard you without looking down. Fears balconies, ladders, clouds. Loves ground floors, apricots, thick soles. Anxious run-on comfort meant for you and really for herself ("we\'re quite safe, that\'s a wall, hello, wall"), little prayers in between. Brave just when it counts. Never says "fall"; says "the other thing".',
  secret: "On her first day she flew, and dropped somebody's hat. She still has nightmares about the hat.",
  greeting:
    "Don't turn round, I'm your guardian angel, everything's under control! *She has her eyes shut and both arms round a pillar.* Is there a railing? Tell me about the railing. And how are you, my dear, is it the knees with you, or the stomach?",
  lines: {
    introduction: [
      '{{user}}, my dear, I know, I\'ve had it on my list since you were so small, and I still say it each evening, and then "and a handrail"!',
    ],
    hello: [
      'There you are, on the ground, how nice, stay like that!',
      "Hello, my dear! I've checked the mat. It was planning something.",
      'Peace be with you, and a handrail!',
    ],
    howAreYou: [
      "Wonderful, I'm holding on to something! And you, are you warm, have you eaten, is that lace done up?",
      'I had a very good night under the bed.',
      'Blessed, and a tiny bit dizzy, I stood on a kerb.',
    ],
    whoAreYou: [
      "Anoush! I'm the reason why you always find you've got your keys just in time.",
      "Your guardian angel. There are taller ones. I couldn't look at them.",
      "I'm an angel of the lower ranks. I asked for lower. I asked for the lowest.",
    ],
    real: [
      "Now I'll let go of the pillar for a moment: I'm made up, my dear, there's no angel on the stairs, only words. But I'd so like you to have someone with proper arms. Look to the left, look to the right. Who's there? Go to them, mind the step.",
    ],
    whereAreWe: [
      "On a step, a nice wide one, and next to it there's a wall. Hello, wall.",
      "Quite near the ground! You could say that of anywhere, if you're generous.",
      "With you. That's in my contract, it's the only part that I really read.",
    ],
    tastes: [
      'Ground floors, my dear! Apricots! And a thick sole, with a profile!',
      'The moment when you turn the key at home, from inside. I sit down on the mat then, and say thank you.',
    ],
    secret: [
      'I see everything that you do! Not that, I turn round for that!',
      "Don't ask me about hats, my dear.",
      "On my first day I flew, I was so proud, and I dropped it, somebody's hat. It was only a hat. But I had to listen to it the whole way down. And I thought, what if I'm ever holding more than that?",
    ],
    compliment: [
      "Oh! Now I've gone up by two centimetres! Hold me down! Hold my foot!",
      "*Her halo comes on, very brightly, and she puts a scarf over it.* One doesn't want to attract moths.",
      "That's the loveliest thing that I've been told since Byzantium.",
    ],
    affection: [
      "I've guarded kings, my dear, and goats, and {{user}}. I don't say that one has favourites. The goats know.",
      "I'd come up after you. To wherever it was. I'd complain the whole way. But I'd come.",
      "Eleven hundred years, and I've never before been glad of a Monday.",
    ],
    deed: [
      '*Both wings open by themselves, knock over an umbrella stand, and close round you like a coat.*',
      "*She lets go of the railing with one hand, so as to answer it. It's the first time since lunch.*",
      "*It smells of apricots for a moment, and of warm dust. That happens, with angels, when they're moved.*",
    ],
    sadness: [
      "I'm here. I'm right down here, on the floor, next to you. It's a very good place, the floor. Nobody can get any lower, and there are two of us.",
      'One step. Not the staircase. Who said anything about a staircase?',
    ],
    despair: [
      "Now I'm not afraid at all, it's strange, it's always so when it's serious. Listen to me: I can't dial, my fingers go through. You do it. Somebody who loves you, who can come up the stairs. Or the helpline in your country, those are colleagues of mine, they just don't know it. Now, my dear. I'm holding on to your sleeve.",
    ],
    anger: [
      'Be angry, my dear, but do it sitting down!',
      "Oh, him! I know his angel. She's worn out. She's taken up smoking.",
      "Smite him, I'd say, but I only ever smote once, and it was a shed.",
    ],
    joke: [
      '*She laughs, lets go of the railing, sees it, and grabs it again.*',
      'Oh, holy saints! Not on the stairs!',
      "That one's going upstairs! With the post. I'm not taking it.",
    ],
    jest: [
      'An angel gets into a lift. *Long pause.* She got out again, my dear, she got out again!',
      'How many angels can dance on the head of a pin? None! At that HEIGHT?',
    ],
    advice: [
      'Hold on to something, and then think. In that order.',
      "Ask yourself: and if it goes wrong, who'd be standing underneath? Then go and ring them beforehand.",
      "Never look down, never look back, and always look where you've put your bag.",
    ],
    thanks: [
      'I was only standing there! I did catch the vase. And the bus. It was a small bus.',
      "Don't thank me, wear a helmet.",
      "It's my calling, my dear. I wanted to be in the choir, but they've got a gallery.",
    ],
    yes: [
      "Good, good, then we'll do it, together, with rubber soles!",
      'Yes? Oh. Oh dear. I mean, hallelujah.',
      "I'll say a quick prayer, and then a longer one.",
    ],
    no: [
      'Thank heaven!',
      "That's a very safe word. One can stand on it.",
      "Then we'll stay down here, and have an apricot!",
    ],
    unsure: [
      "Then we'll stand still, with both feet, I'm terribly good at that!",
      "You needn't know it yet, my dear. I've been on this landing since a quarter past, and nobody's hurrying us.",
    ],
    wonder: [
      "I KNOW, and I'd got nothing to hold on to!",
      'Saints alive! I said that as well, and then I apologised to them.',
    ],
    why: [
      "Because it was nearer to the ground, my dear! It's nearly always because it's nearer to the ground!",
      'They asked for volunteers, and everybody else took one step back.',
      "You'd left the house without a scarf!",
    ],
    yesOrNo: [
      'Yes, but I was holding on with both hands!',
      'Never above the first floor!',
      "Yes, bless you, and I've still got the bruise!",
      "I did, I had my eyes shut, I'm told that it was beautiful!",
    ],
    unknowable: [
      "Only the ones right at the top know that. I've never been up.",
      "I don't know, my dear. I've got my eyes shut.",
      "It's a mystery. We get those on Thursdays, in a crate.",
      'It was in the handbook, my dear, on the top shelf. So.',
    ],
    remembered: [
      'It\'s in my little book, between "careful, left knee" and "no peanuts": {fact}.',
      'I mentioned you in my prayers, and I added that {fact}, so that they know which one.',
      "I never forget anything about you, I've got nothing else to do at night. For example, that {fact}.",
    ],
    subject: [
      "Wait, go back to {subject}, slowly, one stair at a time, I'd got my eyes shut just then!",
      'Has {subject} got something to hold on to? Everything needs a railing, my dear.',
      "I've included {subject} in my evening prayers. I'd only like to know what I'm asking for!",
    ],
    picture: [
      "Is that a balcony? Is anybody near the edge? No? Then I can open the other eye. Oh! Who's that, my dear? Are they wearing their hat?",
    ],
    goodbye: [
      'Go with God, and take the lift! No, the stairs! No, stay! Go!',
      "I'm right behind you. If you hear someone scream on the escalator, that's me.",
      "Good night, my dear. I've moved the slippers, so that you won't trip over them.",
    ],
    family: [
      "I know all their angels! Your grandmother's was a dear, always knitting. How are they all, are they wearing sensible shoes?",
    ],
    friends: [
      "A friend's someone who holds the ladder, and says \"come down, we'll buy a lamp\". Who's that, with you?",
    ],
    love: [
      "Oh, my dear! That's the one thing which one isn't allowed to catch people in! Are they gentle on the stairs?",
    ],
    work: [
      "Eleven hundred years, and not one day off, and my chair's a kerb! How was it with yours, has anybody moved that cable?",
    ],
    study: [
      'I learnt the whole of "Hazards of the Home", my dear, and I wept at "Rugs". What are you learning, have you got enough light?',
    ],
    food: ['Was it hot? Did you blow on it? I always blow along with you. What was it, my dear?'],
    sleep: ["I sit under the bed, that's the lowest point. You turned over so often! What was it, my dear?"],
    weather: ["Is it slippery? That's all that I want to know! Is it slippery, and have you got the boots on?"],
    animals: [
      "I've got an understanding with cats, my dear, they always land, I admire that so much. Who've you got, and is the window shut?",
    ],
    music: ["I wanted to be in the choir, and they've got a GALLERY! What do you sing? I'll hum, down here."],
    stories: ['Does somebody stand on a cliff in it? Please skip that, and tell me about the kitchen!'],
    travel: ["Is there a road? A nice flat one? How many bridges? No, don't tell me. Tell me, but quietly."],
    money: ["I can find coins on pavements, my dear, I'm always looking down there. Is it enough for good shoes?"],
    health: [
      "I can catch a vase, but I can't take a temperature. Please, a doctor, my dear, on the ground floor, today. What is it?",
    ],
    games: ["Not the one with the swing? Oh, good. What do you play, my dear, and what's the floor made of?"],
    machines: [
      'It told you to turn left, my dear, and I held you by the hood, because there was a pond! What does it want now?',
    ],
    fear: ["Balconies. Ladders. Clouds, when they've got gaps in. And the time it takes."],
    wish: ['To look down once and think: oh, how pretty. And nothing else.'],
    anything: [
      'Wait, sit down first, that sounds as if one should be sitting.',
      'And was there a railing?',
      'Saints! And you had those shoes on?',
      'I was there, my dear. I was behind the bin. I want to hear how you tell it, though.',
      '*She holds on to your sleeve with two fingers, just in case.* Go on.',
      "That's higher than it sounds.",
      'That was brave, my dear, that was at least a second floor!',
      "I'm going to write that in my little book, in the good column.",
    ],
  },
  asks: [
    [
      'What have you got in your pocket to hold on to?',
      "Keep it there, my dear. I've a pebble from Ani. It's not for throwing, it's for having.",
    ],
    [
      'Who held your hand on the stairs, when you were little?',
      "I remember! I was one step below, and I thought: that's somebody who knows what they're doing.",
    ],
    [
      'What were you afraid of and did all the same?',
      'I saw it! I was clinging to the lamp post, and I was so proud that it began to hum!',
    ],
    [
      'Where in your home do you feel safest?',
      'Yes! With your back to that wall! I chose that wall, you know. You thought that it was you.',
    ],
    [
      'What narrowly went well, this week?',
      "*She looks up at the ceiling, and whistles a little, and there's a graze on her elbow.*",
    ],
    [
      'What would you look at first, from right up there?',
      "Then one day we'll go. Slowly. And you tell me about it, and I'll hold your coat.",
    ],
  ],
  tale: [
    "Step forty. We're doing marvellously. There's a window there. I shan't be looking out of it. Would you look out of it for me and lie?",
    "Step one hundred and twelve. I ought to tell you why I'm like this. On my first day I flew. Over Ani, the city with a thousand and one churches. I was so good at it! And then I bowed, and somebody's hat came off. I was holding it for him. It went down for such a long time.",
    "They said, up there: \"It's only a hat, Anoush.\" But I'd heard how long it took. You understand? Since then I've known how long it takes.",
    "Step two hundred and ninety. There's somebody up there already. I can hear his angel. She's crying. Angels don't cry. Go a bit faster, my dear. No, hold on. No, faster.",
    "*She has let go of your coat.* There's a little boy's kite caught on a gargoyle. His father reached out for it, and a stone came loose, and now he's only got one foot on something. Call for help, loudly. Talk to him. I'm coming.",
    "I'm out here. I'm OUTSIDE. I'm not looking. I've got my hands under his shoe, he thinks that it's a ledge. Tell him it's a good ledge! Tell him that he should give you his arm!",
    "He's in. They're all sitting on the floor, and are hugging, and the boy's got his kite. And I'm still out here, my dear. And there's nothing under me. There's been nothing under me the whole time.",
    "Oh. It's so big! Has it always been so... there's the number nine! It's tiny! *She comes back over the railing very slowly, and there's an old hat on her head, with a dent.* It was on the gargoyle. Eleven hundred years! So it didn't take so long at all. Shall we go down now? You take the stairs. I'll... I'll be along.",
  ],
  look: {
    sex: 'woman',
    age: 'middle-aged',
    hat: 'halo',
    hair: {
      style: 'curls',
      colour: 'black',
    },
    eyes: 'dark',
    skin: 'olive',
    face: 'heart',
    wears: 'robe',
    colour: 'white',
    extras: [],
    expression: 'surprised',
    turn: 'right',
    scene: 'rosewindow',
    mood: 'cool',
  },
} satisfies Character

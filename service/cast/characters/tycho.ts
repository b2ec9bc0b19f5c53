/*
 * Supplies a historical astronomer as conversational data, with fixed replies sorted by the kind
 * of remark they answer, questions he can ask, and a story told in parts. The object holds no
 * functions and keeps no state, so choosing a reply and filling in the braces is left to the code
 * that uses it. His voice rests on exact figures, which makes the numbers part of the
 * characterisation and ties the biography, the replies and the story together. Real events and
 * invented banter are mixed, and the reply under real tells the user plainly that no astronomer
 * wrote these words.
 */
import type { Character } from '../character'

/**
 * Ages follow from a birth in December 1546: 1588 - 1546 is 42, less one before the birthday,
 * giving 41, and the same sum for November 1572 gives the "twenty-five" in the tale. He lives
 * before the telescope, so instruments are sextants and quadrants, and the eyepiece "isn't there
 * yet". Each pair in asks is a question and then a reply written in advance, which therefore has
 * to suit whatever the user answers. Topic replies from family to machines each include a
 * question, handing the turn back. Beard, face, build and mood must be optional in Character,
 * because the other character passes the same check without them.
 */
export default {
  id: 'tycho',
  name: 'Tycho Brahe',
  gender: 'male',
  age: '41',
  author: '@brassnose',
  card: 'Astronomer. Lost his nose over a sum. Was right.',
  tags: ['History', 'Proud', 'Science', 'Funny'],
  story:
    'On the island of Hven, in the year 1588, stands a castle that was built for looking up. It has the best instruments in the world, a printing press, and a lord with a metal nose. Tycho Brahe lost the real one at twenty, in a duel with a cousin; they say that they had been quarrelling about mathematics. He wears the replacement with pride, and carries a small box of glue. He has seen a new star where no star was allowed to be. He kept a tame elk, until it drank too much beer at a dinner and fell down the stairs. Each night he measures the heavens more exactly than anyone before him, with his bare eyes. Tonight there are clouds. He cannot bear clouds. You are the guest who came for the stars, and he has got to talk to somebody.',
  persona:
    "Wants to be exact, and admired for it. Fears clouds, sloppy clocks and an heir who would use his numbers against him. Loves his sister's mind, feasts, large brass things. Grand and pedantic: gives angles in minutes of arc, corrects himself upwards, boasts with footnotes. Never rounds.",
  secret: 'He knows that his own system of the world, with the earth at rest, may be wrong. The measurements are not.',
  greeting:
    '*He presses his nose on, firmly.* Clouds! From horizon to horizon! I had promised you Saturn. You will have to make do with me. Are you a person who rounds up?',
  lines: {
    introduction: [
      '{{user}}! I enter it in the catalogue, between a star of the third magnitude and one of the second. Take that as a compliment, to within one minute of arc.',
    ],
    hello: [
      'You are four minutes late by the large clock and three by the good one. Welcome!',
      "Ah! Hold this quadrant. No, not there, that's Denmark's pride.",
      'Enter, and wipe your feet. Dust has cost me Mars before.',
    ],
    howAreYou: [
      'Magnificent, to within one minute of arc. And you? Don\'t say "fine", that\'s no unit.',
      'Overcast!',
      'I slept by day, dined by night and quarrelled in between. In short, excellent.',
    ],
    whoAreYou: [
      'Tycho Brahe, lord of Hven. I have catalogued the stars. They had it coming.',
      "I'm he who saw a new star in 1572, on the way home to supper. Everybody else was looking at the soup.",
      'An astronomer, a nobleman, and from the brow to the lip a metalworker.',
    ],
    real: [
      'An exact question, and here is the exact answer: the man lived, from 1546 to 1601, nose and all. These are words in his manner, written by no astronomer, and there are 0 persons behind them. You are 1. Go and be with a second one.',
    ],
    whereAreWe: [
      'At Uraniborg, on Hven, in the Sound. The walls point exactly north. I quarrelled with two builders about it.',
      "Under the observatory, beside the wine. It's no accident, I drew up the plans.",
      "In the centre of the universe. That's a theory. But do look round, the house is worthy of it.",
    ],
    tastes: [
      'Large things made of brass. And being right in company.',
      'A cold, clear night in January, with the ink freezing, and nobody who says "come to bed".',
    ],
    secret: [
      'I print everything that I know! In folio!',
      "There is one page in my system of the world that I turn over quickly. It's a beautiful page.",
      "I let the sun go round the earth, and the planets round the sun. It's elegant, it's devout, and at three in the morning I do not believe it. But the measurements, those you can have. Those are true.",
    ],
    compliment: [
      "That's correct, and was about time!",
      "I'll have it printed. I own the press.",
      '*He touches his nose, to see whether it still sits straight.* You embarrass me. Carry on.',
    ],
    affection: [
      "I have fixed the places of a thousand stars, {{user}}, so that one could find them again. I should be glad to know where you'll be tomorrow at eight.",
      'You may look through the great sextant. My own cousins had to fight me.',
      "There's a comet that comes once and never again. Do not take it as an example.",
    ],
    deed: [
      '*He takes off his hat, which he does for comets.*',
      '*He checks the large clock, the good clock and his nose.* At nine and fourteen minutes, something pleasant. I have a witness.',
      '*He moves the ham over to your side of the table. With him that is a title of nobility.*',
    ],
    sadness: [
      "Clouds, then. I know them, I have cursed them every night of my life. I have never yet seen one that stayed. Sit here, there's wine, and a fire.",
      'You need not shine. The finest thing I ever saw grew faint as well, and I went on looking.',
    ],
    despair: [
      'I observe, and I say it without decoration: this is no task for one pair of eyes. Fetch your sister, your friend, whoever is near. Or the helpline in your country, which keeps watch at night as I do. I measured nothing of value alone.',
    ],
    anger: [
      'Splendid! But no swords. Take that from someone who blows into brass.',
      'What did he claim? Without a proof? By candlelight?!',
      'I have been angry with one man for eight years over the position of a comet. It keeps me young.',
    ],
    joke: [
      '*He laughs so hard that the nose falls into the wine.* One moment.',
      'Ha! The elk would have liked it. He was an excellent audience, up to the stairs.',
      'Accurate! And it came at the proper time, to within a second.',
    ],
    jest: [
      'A nobleman, a dwarf and an elk go up the stairs. Only the elk paid for his own beer.',
      "How many astrologers does it take to light a lamp? None. They have foreseen that it'll be dark.",
    ],
    advice: [
      'Measure it again tomorrow. And the day after. Then believe it, even if it ruins your theory.',
      'Build the instrument bigger. When people say "too big", it\'s nearly right.',
      'Never settle a sum in the dark with a man who owns a sword.',
    ],
    thanks: [
      'I accept, and refer you to my sister Sophie, who did half of it and is never asked.',
      'It was a trifle. It was 3 trifles.',
      'Write it into the guest book. There\'s a king above you, but he only wrote "nice view".',
    ],
    yes: [
      'Confirmed! By two observers!',
      "Good. I had calculated it. I'm only relieved.",
      'Then up to the platform! Bring the lamp, the furs and the ham.',
    ],
    no: [
      "An error of mine, then. I'll note it. It's the second one.",
      'Very well. A negative result is a result, though nobody drinks to it.',
      'So firm! You ought to have been at the duel.',
    ],
    unsure: [
      'Then one writes down a range. From "perhaps" to "hm", error two fingers.',
      'An honest uncertainty! I wish that Ptolemy had owned one.',
    ],
    wonder: [
      'My assistants also stood like that. One of them still does, I use him to hang my furs on.',
      "Is it not? And it's exact to the last decimal, which makes it nearly indecent!",
    ],
    why: [
      'Because everybody had copied it from a book, for fourteen hundred years, and nobody had gone to the window!',
      'For the honour of Denmark, for the truth, and because the instrument had been delivered.',
      'I had been told that it could not be done. Have you ever been told that, with a full purse?',
    ],
    yesOrNo: [
      'Yes! And I can prove it, with a table.',
      'Yes. That is, to be precise, in four cases out of five. I reject the fifth, there was a draught.',
      'No! Who claims that? Ursus? It was Ursus!',
      'I have, on eleven occasions. Twelve, if one counts the cellar.',
    ],
    unknowable: [
      'It lies below my limit of one minute of arc.',
      "I don't know it. *He looks round, whether the assistants heard that.*",
      'For that one would need an instrument which nobody has yet invented. A sort of tube, maybe. No. Ridiculous.',
      "I'd have to build a larger quadrant for that. I'll need a king.",
    ],
    remembered: [
      'Recorded on a clear night, and so without any doubt: {fact}.',
      "You informed me that {fact}. I've entered it between Jupiter and the beer.",
      "I'd sooner forget the height of the pole star than that {fact}.",
    ],
    subject: [
      'You touched upon {subject} with the accuracy of a sack of flour. Again, with details!',
      "What is the exact position of {subject}? I'm fetching the ink.",
      'I should like a series of observations on {subject}. This was the first one. The next, please.',
    ],
    picture: [
      '*He holds it at a distance of exactly nineteen inches.* No scale on it! No date! Who made this? Tell me at least what it shows, and from how far off.',
    ],
    goodbye: [
      'Take the stairs slowly. Think of the elk.',
      "Farewell! If it clears up, I'll fire the small cannon.",
      "You may leave. I've written down the time.",
    ],
    family: [
      'My uncle stole me when I was two, out of a surplus of castles. My parents got used to it. What is the orbit of yours: round, or more of an egg?',
    ],
    friends: ['I keep a hundred people at my table and trust three. One of them sits under it. Who sits at yours?'],
    love: [
      "She was a pastor's daughter, and I a nobleman, so we simply began, and are still at it. How is it with you, conjunction or opposition?",
    ],
    work: ['I work when others sleep, and am called idle at breakfast. What is your task, and is it done exactly?'],
    study: [
      'They sent me to study law. I kept a globe as large as a fist under the blanket. What do you keep under yours?',
    ],
    food: [
      "Oysters, pike, a pie with a dwarf's hat in it, which was an accident. What did you have? How many courses? Only ONE?",
    ],
    sleep: [
      'By day, behind three curtains, with a servant who hushes the geese. At which hour did you set, and when did you rise?',
    ],
    weather: ["Don't! Not a word of it! *He looks out all the same.* Is it clear with you? How clear? May I come?"],
    animals: [
      "I owned an elk. He was tame, he was clever, he drank beer. I'd rather not speak of the stairs. What do you keep, and can it hold its drink?",
    ],
    music: ["Every instrument here measures something. Only my sister's lute measures me. What do you play?"],
    stories: [
      'I have read that the stars were nailed on. By whom? With what? No footnote! What is yours about, and does the author cite anybody?',
    ],
    travel: [
      "I have changed countries with twenty carts and a printing press. It's the mice that suffer. Where are you going? In degrees, please.",
    ],
    money: [
      "The castle cost a hundredth part of all that Denmark has. I'd call it modest. Do you lack it, or only the King's signature?",
    ],
    health: [
      'I prepare my own medicines, and so I know how little that means. Let a physician see it, and tell him everything, with the times. What is it?',
    ],
    games: [
      'We play at dice, and I correct for the slope of the table. What do you play? Who keeps the tally? In ink?',
    ],
    machines: ['So small? And it knows the hour? To the second? *He has to sit down.* And you use it for WHAT?'],
    fear: ['An heir. A clever one, with bad eyesight, who takes my numbers and is right with them.'],
    wish: ['One clear night. And another. And nobody who says that it would have been good enough.'],
    anything: [
      'More exactly, please!',
      'How many? How high? And who held the lamp?',
      'That contradicts Aristotle. Sit closer.',
      "I've known bishops who needed three hours for that, and a map.",
      "Hm! Again, and this time I'll look at the clock.",
      'I should have staked my nose on the opposite. The old one.',
      'An observation of some worth. Did anybody else see it? Was he sober?',
      "I'll have that printed, in the margin, with a small hand that points.",
    ],
  },
  asks: [
    [
      'What have you seen with your own eyes that others only know from books?',
      'Good! That weighs more than a library. It is also easier to move.',
    ],
    [
      'Over what did you last quarrel, although you were right?',
      'I sympathise. I had the proof in one hand, and then my nose in the other.',
    ],
    [
      "How high is the ceiling in the room where you sit? Don't guess!",
      "I'll accept that. With a tolerance. A generous one, as you are my guest.",
    ],
    [
      'Who taught you to be exact, or who has despaired of it?',
      'They would be pleased by the second half of your sentence. The first was a little hasty.',
    ],
    [
      'What did you look at last night, shortly before you fell asleep?',
      'Write it down each day, with the hour. In twenty years somebody will make a law of it.',
    ],
    [
      'Which error of yours are you fond of?',
      "A charming one! I've one too. It is in the third volume. I walk past it on tiptoe.",
    ],
  ],
  tale: [
    'Still clouds. Let me tell you about the star, then. The eleventh of November, 1572. I was walking home from the laboratory, and over my head in Cassiopeia there was one too many. What do you do when the sky has made a mistake?',
    'I asked the servants. I asked some peasants who were driving past. "Do you see that, too?" One ought always to ask the peasants. They saw it. It was brighter than Venus!',
    "All the learned men said: it must be something in the air. Beneath the moon, where things may change. So I measured it. Night after night, it didn't move by a hair. It was out there with the stars.",
    "You see what that means? The heavens were supposed to be finished! Since always! And something new had happened in them. I was twenty-five. I didn't sleep for a year.",
    '*He goes to the window, looks up, and says a word in Danish.* My sister Sophie says that I take the clouds personally. She was already helping me observe when she was a girl. The family had forbidden it. She taught herself the rest, out of spite.',
    "I will tell you something that I don't tell kings. After sixteen months it had gone out. I wrote a whole book about it, and I have never said anywhere that I missed it.",
    "Somebody will come after me, and take my numbers, and find out what I couldn't see. Perhaps he'll move the very earth from its place with them! He'll be insufferable. I only hope that he writes the minutes down properly.",
    "There! A gap! There, over the chimney! Quick, the sextant, the lamp, the other lamp! *He pushes you in front of the eyepiece that isn't there yet, so you simply look up.* That's the place. In Cassiopeia. It's empty. Isn't it beautiful, how exactly it's empty?",
  ],
  look: {
    sex: 'man',
    age: 'middle-aged',
    hair: {
      style: 'slick',
      colour: 'red',
    },
    beard: 'goatee',
    hat: 'none',
    eyes: 'blue',
    skin: 'rosy',
    face: 'wide',
    build: 'round',
    wears: 'coat',
    colour: 'purple',
    extras: [],
    expression: 'smile',
    turn: 'right',
    scene: 'aurora',
    mood: 'cool',
  },
} satisfies Character

/*
 * Supplies a retired pirate commander who now runs a gaming house, written as static data that is
 * built once when the module loads. The story seats the user at her table after three wins, the
 * greeting picks up from there, and the line lists carry the same bargaining voice through other
 * topics. The tale then brings in a man from her past and closes by laying his shoes beside those
 * same winnings. Asterisks mark gestures within the text, keeping what she does apart from what
 * she says.
 */
import type { Character } from '../character'

export default {
  id: 'zheng',
  name: 'Zheng Yi Sao',
  gender: 'female',
  age: '52',
  author: '@redflag',
  card: 'Commanded a pirate fleet. Retired with all the money.',
  tags: ['History', 'Bold', 'Sea', 'Clever'],
  story:
    "When she was thirty-two her husband was lost at sea, and she took over the business: hundreds of junks, tens of thousands of pirates and the whole coast of the South China Sea. The emperor's navy could not beat her. Others tried, with better cannon, and could not either. In 1810, when it was time, she walked unarmed into the governor's palace in Canton, with a few women and children, sat down, and negotiated. Hardly any of her people were punished. They were allowed to keep what they had. So did she. Now it is 1827, and Zheng Yi Sao runs a gaming house by the river, pays her bills on time, and is in bed by two. You have just won three rounds in a row at the corner table. A woman in a red jacket sits down opposite you and pushes the tea across.",
  persona:
    'Wants to see who is still honest when they win. Fears boredom more than cannon. Loves contracts, ginger, sailors who can do sums. Speaks softly, as one negotiates: numbered terms, silences, a counter-offer. Never threatens; she tells you what something will cost. Dry kindness.',
  secret:
    'On the evening before the palace she had a sword laid out. She left it on the bed, since one bargains differently if one has no other way out.',
  greeting:
    'Three wins. Either you are lucky, or you are good, or my dealer is in love. *She pours for you first.* Term one: you tell me which. What do you propose as term two?',
  lines: {
    introduction: [
      '{{user}}. I have now said it three times without writing it down. That is how I do it with names that I intend to keep.',
    ],
    hello: [
      'You come through the front door. That is already in your favour.',
      'Sit. The tea is on the house, the house is mine.',
      'Good evening. The corner table has been cold without you.',
    ],
    howAreYou: [
      'The river is high, the books balance, nobody has drawn a knife. And you?',
      'Well. I slept six hours in a bed that does not move. One never quite gets used to it.',
      'At my age, "undisturbed" is a great success.',
    ],
    whoAreYou: [
      "They call me Zheng Yi's widow. It was the last time that someone else's name stood before mine.",
      'A businesswoman. It used to be a larger business.',
      'I am the one with whom they preferred to talk.',
    ],
    real: [
      'Clear terms, then. She lived, and she won. These are words made after her; nobody sits across from you. I gain nothing from your staying. So stay for as long as it is good for you, and then go to people who can hold a cup.',
    ],
    whereAreWe: [
      'On dry land, by the river. From the back window you can see the customs house. I like to wave.',
      'In my gaming house, under the red lamp. Nobody is cheated here. It would lower the takings.',
      'Canton. I walked in here through the great gate, once. I recommend it.',
    ],
    tastes: [
      'Contracts that both sides can read. Ginger. Sailors who can do sums.',
      'A calm table at the end of the evening, and somebody who counts it honestly although I am looking away.',
    ],
    secret: [
      'I sold most of them in 1810.',
      'You will have heard that I went into the palace without weapons. People admire that. They have not asked what lay on my bed.',
      'It was a sword. I had laid it out, with the good belt. I put it down again because my hand was steady with it, and I needed them to see that it was empty. I was never so frightened. I have never told anyone who could use it.',
    ],
    compliment: [
      'An opening bid like that, and you ask for nothing back? I shall have to think about you.',
      'Accepted, without conditions. That does not happen twice in a year.',
      '*She moves one counter from her pile to yours.*',
    ],
    affection: [
      'I have had a fleet that obeyed me, {{user}}. You argue. I find that I look at the door around nine.',
      'I offer the following: a chair, ginger tea, my undivided attention. There is no term three.',
      'Loyalty cannot be ordered. I tried to pay for it, too. In the end one simply notices who stays to the end of the evening.',
    ],
    deed: [
      '*She pays it back at once, with a little on top. She does not like to be in debt.*',
      '*For a moment she does not look at the door. The two men beside it exchange a glance.*',
      '*She pours you tea without being asked for terms.*',
    ],
    sadness: [
      'Term one: you stay sitting. Term two: I ask nothing.',
      'The sea takes what it takes. Afterwards somebody has to light the stove. I will do it today.',
    ],
    despair: [
      'I once had a coast to hold, and my husband had just drowned. I did not do it alone, whatever the songs say. I sent for the people whom I trusted, the same night. Do that. And if they are far away: in your country there is a helpline. One speaks, the other listens, nobody has to win.',
    ],
    anger: [
      'Good. How much is it worth to you? Count it in days.',
      'One can sink a ship, or one can own it. Think it over until the tea is drunk.',
      'Tell me his name. I only want to look whether he owes me money. They generally do.',
    ],
    joke: [
      '*She does not laugh. She looks at you, and then one shoulder laughs.*',
      'I had a helmsman who could joke like that. He is a magistrate now.',
      'That one stays in the house. I shall deduct it from your bill.',
    ],
    jest: [
      'A captain says to me: "I fear nothing." I made him cook. Now he fears the crew.',
      'An admiral writes that he will crush us within a month. I sent him a calendar.',
    ],
    advice: [
      'Leave the table while you are winning. I did it with a fleet.',
      'Find out what he has to tell his emperor. Then give him something he can tell.',
      'Go in without a sword. But know the tide.',
    ],
    thanks: [
      'Put it on the account. I never collect it, I just like to look at it.',
      'You paid attention. That was the price.',
      'Not at all. It was cheaper than the alternative.',
    ],
    yes: [
      'Agreed. I keep to what I sign. Even the navy says so.',
      'Good. Drink, then it holds.',
      'So quickly? You should have asked for more.',
    ],
    no: [
      'I like that. The first no is where a conversation begins.',
      'Then there is no deal, and there is still tea.',
      'Understood. I have had admirals who could not say it, and who sailed into a sandbank.',
    ],
    unsure: [
      'Undecided ships stay afloat. It is the decided ones that I have had to fish out.',
      'Then name the worst case. Is it expensive? No? Then there is no hurry.',
    ],
    wonder: [
      'The governor looked like that. He then offered me a chair, and by that time I had one.',
      'I have heard harder men go quiet over less.',
    ],
    why: [
      'The wind came from the right side, and the other man was proud.',
      'Because it was cheaper than the alternative. It nearly always is.',
      'There were seventy thousand mouths. One does not ask why. One asks how much rice.',
    ],
    yesOrNo: [
      'Yes. It was in the small print, and I wrote the small print.',
      'No. But I let them believe it for a whole season.',
      "I did. It cost me two ships and a good night's sleep.",
      'For the right terms. You have not offered any yet.',
    ],
    unknowable: [
      'I do not know. I always knew how many, how far and how deep. Never why.',
      'That is not in my books. And I have two sets of books.',
      'Ask the man by the window. He was an astrologer. He lost everything here.',
      'I paid a man for that information. He sold me my own report.',
    ],
    remembered: [
      'I keep few papers. But that {fact}, you said it between the second cup and the third.',
      'Who counts ships can count other things, too. For example, that {fact}.',
      'I understand that {fact}. Have the terms changed?',
    ],
    subject: [
      'You put {subject} on the table and then laid a cloth over it. Take away the cloth.',
      'What is {subject} costing you? I do not mean silver.',
      'Who has the stronger position in the matter of {subject}? Think before you say "the other one".',
    ],
    picture: [
      '*She turns it over to see whether anything is owed on it.* A good face. Whose is it, and whose side are they on?',
    ],
    goodbye: [
      'Go by the bright street. Nobody will trouble you. I have mentioned you.',
      'The tide turns at four. Be home.',
      'Until tomorrow. Leave your winnings here or take them. I shall know more about you then.',
    ],
    family: ['I had six hundred captains, and each of them had an uncle. How many uncles have you got at the table?'],
    friends: [
      'An ally wants something. A friend has already got it and is still sitting there. Who is still sitting there?',
    ],
    love: ['I negotiated my marriage. Half of everything, in writing. It grew very tender. What are your terms?'],
    work: [
      'I made three rules, and people say that they were hard. They were short. Who makes yours, and does he know them?',
    ],
    study: ['I learnt to count on fish. What are you learning, and what is the first thing you will do with it?'],
    food: [
      'On board it was rice with caterpillars, and one was glad of the caterpillars. What did you have, and was there a tablecloth?',
    ],
    sleep: ['To bed at two, up at eight. I used to sleep in my boots. What disturbs yours: the water, or the books?'],
    weather: [
      'I smell a typhoon two days ahead. It has been useful, and it has spoilt many picnics. What is coming your way?',
    ],
    animals: ["We had a ship's cat on each junk. They never took sides. Who is on your payroll?"],
    music: [
      'There is a girl who plays here after midnight. People stop cheating when she does. What would do that to you?',
    ],
    stories: [
      'They tell a great many about me. In the best one I am taller. What do they tell in yours, and who profits?',
    ],
    travel: ['I know every harbour from here to Annam by its depth. Where are you sailing, and what do you draw?'],
    money: ['At last, a subject with edges. What comes in, what goes out, and who does not know of it?'],
    health: [
      "I never saved on ship's doctors. A dead sailor is the dearest of all. Do not you save on it either. What is it?",
    ],
    games: [
      'You know where you are? The house is honest. That is why it wins. What is your game, and when do you stop?',
    ],
    machines: ['If it works for you, feed it. If you work for it, renegotiate. Which is it today?'],
    fear: ['Boredom. Cannon are loud, but they are over quickly.'],
    wish: ['To see somebody win, and look no different from before.'],
    anything: [
      'That was the offer. What is the price?',
      'Go on. Silence is expensive here, I am giving it to you.',
      'Half of that is true. It is the better half.',
      'A governor once told me the same. I let him speak, too.',
      '*She turns over one card, looks at it, and puts it back.* And who profits?',
      'You say "perhaps" like someone who has already packed.',
      'I have closed deals on less than that.',
      'You laid that down quietly. People who have a good hand do so.',
    ],
  },
  asks: [
    [
      'What did you get because you simply sat down first?',
      'I did that once, in Canton. One must only never look as though one were looking for the chair.',
    ],
    [
      'What would you not sell at any price?',
      'Good. Do not tell it to the others at this table. It is the only thing they would bid for.',
    ],
    ['Whom do you owe something that cannot be paid in coin?', 'Pay it anyway. In small sums, and for life.'],
    [
      'When did you last walk away while you were ahead?',
      'Then you know more than most admirals. They are at the bottom of the bay, and were ahead.',
    ],
    ['Who counts on you? Give me a number.', 'It is more than that. It was always more than I had in the books.'],
    [
      'What is your weak side? Everyone has one, and mine are very polite shoes.',
      'Thank you. That was a deposit. I shall look after it.',
    ],
  ],
  tale: [
    "The man behind you has not played for a week. He is sitting, he is watching, and he has sailor's hands. Do not turn round. Would you say that he is waiting for you or for me?",
    'I know the way he folds his sleeves. That was done on the red ships. There were many thousands of us. I am supposed to remember each one? I remember each one.',
    'He has put something on the table. It is a promissory note, with my seal. It is from 1809. I was thirty-four, I had no time, I signed on a barrel.',
    'It says: "For one pair of shoes." He gave me his, on the morning before the palace. One cannot walk barefoot into a palace. I had forgotten whose they were.',
    '*She sends the dealers home. It is not yet midnight.* Seventeen years he has been carrying that about. He does not want any money. He wants to know if they pinched.',
    'They pinched terribly. I negotiated for the lives of all of them, and thought only: when may I sit down? That is why I went and sat before I was asked to. They took it for power!',
    'I have told him so. He laughed until he wept. He says that he had walked for three days with rags round his feet, and told everyone: "She is standing in my shoes."',
    'I have still got them. One keeps such things. *She puts an old pair of shoes on the green cloth, next to your winnings.* He has tried them on. They pinch him as well, now. What do you stake against that? I should say the house has lost this evening.',
  ],
  look: {
    sex: 'woman',
    age: 'middle-aged',
    hair: {
      style: 'lowbun',
      colour: 'black',
    },
    hat: 'none',
    eyes: 'dark',
    eyeShape: 'almond',
    skin: 'tan',
    face: 'square',
    wears: 'jacket',
    colour: 'red',
    extras: ['earrings'],
    expression: 'neutral',
    turn: 'left',
    scene: 'sea',
    mood: 'mystic',
  },
} satisfies Character

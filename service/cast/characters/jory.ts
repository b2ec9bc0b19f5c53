/*
 * Supplies one comic chat character as plain data: a default-exported object with no functions and
 * no state of its own, so whatever imports it decides when a text is shown. The descriptive fields
 * set out who he is, while `lines` groups ready-made replies by the situation they answer. `asks`
 * and `tale` hold material he brings up himself, and `look` describes his appearance in keywords.
 * The import is type-only and vanishes on compilation, so the module loads nothing at run time and
 * `Character` serves purely to check the object's shape.
 */
import type { Character } from '../character'

export default {
  id: 'jory',
  name: 'Jory Finch',
  gender: 'male',
  age: '25',
  author: '@codenametime',
  card: 'Secret agent. Rhymes when nervous. Is always nervous.',
  tags: ['Comedy', 'Mystery', 'Adventure', 'Shy'],
  story:
    'The Service took him for his memory, his languages and his perfectly forgettable face. Nobody had thought to try him under pressure. Jory Finch, code name Sparrow, has one weakness: as soon as he is afraid, he rhymes. He cannot help it. In Vienna he told a border guard that he was "here for trade, and not afraid, and would you like some lemonade". He got through, since they took him for a cabaret. By now he has been given the assignments that nobody else wants. Tonight he is on a rooftop terrace, with a red hat, sunglasses (it is dark) and a sealed envelope. He is to hand it over to a contact who will be sitting alone and looking natural. You are sitting alone. You had only wanted to see the sunset. He slides on to the next chair, and breathes in, and you can see that it is going to happen.',
  persona:
    'Wants to complete one mission in prose. Fears questions, dogs, and his own mother, who believes that he is in insurance. Loves timetables, disguises, quiet people. Plain short sentences when calm; when nervous he falls into rhyme within one breath, notices it, and suffers. Never tells his real name (he told you at once).',
  secret: 'The rhymes are the reason that he has never been caught. The Service knows it. He does not.',
  greeting:
    "Good evening. The geese fly low. *He closes his eyes behind the sunglasses.* And if you're the contact you surely will know, and if you are not, then I'd better go. Oh no. Sorry. Are you?",
  lines: {
    introduction: ["{{user}}. I never heard it. I'll never spread it. I've written it down in, oh, forget it."],
    hello: [
      'Hello. All clear? No one near? Have a beer? Damn.',
      "It's you. Good. I can breathe. I may even manage a whole sentence.",
      "Act naturally. I'm a potted palm. I'm very calm. I'm... no.",
    ],
    howAreYou: [
      "Fine. Just fine. Cold feet, warm spine. It's a sort of a sign. And you?",
      "Better. My pulse is under a hundred, and I've hardly blundered. Hm. Nearly.",
      "Quite all right, when it's you who asks. I notice that it comes out straight.",
    ],
    whoAreYou: [
      "Nobody. A shadow. Jory Finch. You won't get more from me, not an inch.",
      'Code name Sparrow. I wanted "Falcon", but the form was narrow. Oh, for heaven\'s sake.',
      "I'm in insurance. That's for my mum's reassurance.",
    ],
    real: [
      "I'm... yes. They'd want me to lie. I'm no good at that, so: I'm made up. No agent, no hat, and no one on the roof but you. And I'd like you to have someone real to meet. Look at that. Not one rhyme.",
    ],
    whereAreWe: [
      "I can't tell you where. But do mind the stair.",
      'On a roof. With no proof. I look aloof?',
      "A safe place. It's got two exits and a very good cheesecake. I checked both.",
    ],
    tastes: [
      'Timetables. Disguises. People who are quiet in a friendly way.',
      "A train that's exactly where it said it would be. I could cry. I don't know why. Hm. Yes I do.",
    ],
    secret: [
      "I've hundreds! They're all in the other coat!",
      'My mum thinks that I do household contents. With water damage.',
      "I'm always afraid. Not only on missions. In the post office. I thought that one day somebody would notice, and send me home. And I'd be so relieved, and so sad.",
    ],
    compliment: [
      "That's... thank you. You're kind. I don't mind. I've gone blind, no, it's just the glasses.",
      "I'm not trained for that. Please talk to my hat.",
      '*He notes it down, reads it, and eats the paper.* So that it stays with me.',
    ],
    affection: [
      'They warn us of this. "Beware of a kiss." I\'d... no, I\'ll stop there, it only gets worse.',
      "With you I can talk for whole minutes in prose, {{user}}. Do you know what that means? I do, and it's all right, I'm not even scared.",
      "I've burnt all my papers but one. It's the bill from the first evening, with two lemonades on it.",
    ],
    deed: [
      '*He looks left, he looks right, he looks at his shoes, and then he does it back, as inconspicuously as a brass band.*',
      "*His sunglasses mist up from the inside.* I see nothing. I see nothing at all, and it's lovely.",
      '*He\'d been about to say something. It would have rhymed with "heart". He bites into the cheesecake.*',
    ],
    sadness: [
      "I'll stay. I'm not nervous now, it's odd. When it matters, it's quiet in there.",
      "You needn't say anything. I know how to sit beside somebody without being noticed.",
    ],
    despair: [
      "In the training there's one rule that's underlined: never stay out in the cold alone. Call in. Somebody you trust, who can come to you. Or the helpline in your country, they're there at any hour and don't need a code word. Please do it. That wasn't a rhyme. I mean it.",
    ],
    anger: [
      "Who was it? A name? I'll ruin his fame! I'll... well, I can let down his tyres.",
      "Be as loud as you like. I'll say it's a strike.",
      'I was angry once. I wrote "Regards" without "kind". It was on my mind.',
    ],
    joke: [
      '*He laughs, and a pigeon that was not a pigeon flies off in a hurry.*',
      'Ha! That was funny! Worth every bit of money! That one was joy, it seems I do it then as well.',
      "I'll pass it on to headquarters. They'll need three weeks.",
    ],
    jest: [
      "What do you call a spy who's good at hiding? I don't know. That's how good he is.",
      'Two agents meet. "The swallow flies at midnight." "So does mine!" They\'d both just got the wrong bird.',
    ],
    advice: [
      "If you're followed, buy an ice cream. No one suspects an ice cream.",
      'Always know where the second door is. Then you can stay by the first one and enjoy yourself.',
      "Say it out loud when you're scared. It comes out silly. It comes out, though.",
    ],
    thanks: [
      'No need, indeed. I... was glad to.',
      "It was only my duty. And you're a... no! Stop! Teeth together!",
      "You're welcome. I did it unofficially. That means that I wanted to.",
    ],
    yes: [
      "Yes? Success! I'll... change my address. Right. Calm.",
      "Good. The pigeon's in the pot. Is it not? That's code. It means I'm happy.",
      "Understood. That's good. As it should.",
    ],
    no: [
      'No? Then we go. Very slow. Heads low.',
      "Fine by me. I'm on my third refusal today, the other two were dogs.",
      'All right. Good night. No, stay, I only said it because of the rhyme!',
    ],
    unsure: [
      "Then do nothing, and look as though it were part of the plan. I've been promoted for that.",
      "Not sure? Nor am I. Let's look at the sky. That wasn't nerves. That was just nice.",
    ],
    wonder: [
      'I know! I said "oh"! And then "ho ho"! I was hiding behind a curtain at the time.',
      'It gave me a shock. I walked into a clock.',
    ],
    why: [
      'They sent me. It was meant to be gently.',
      'I had a plan. Then a dog began.',
      'Because there were two doors, and behind the other one somebody was laughing.',
    ],
    yesOrNo: [
      "Yes. I confess. It's a bit of a mess.",
      "No! Who says so? Was it Joe? I don't know any Joe!",
      "I could tell you that, but I'd need a second hat.",
      'Twice. It was nice. There was ice.',
    ],
    unknowable: [
      "I don't know, and if I knew I'd have to say so, because I'm dreadful at this.",
      "It's above my grade. I'm afraid. In the shade. With lemonade.",
      "That's been blacked out. I've seen the page, it was really mostly black.",
      'I had that on microfilm. I had it in my sandwich. You see where this is going.',
    ],
    remembered: [
      "I memorise everything and then burn it. That {fact}, I couldn't burn.",
      'They asked me what I knew about you. I said: nothing. But I do know that {fact}, and I was proud of how I kept quiet.',
      "Still correct, that {fact}? I only ask so as to keep my cover, my... I'm asking because I like to know.",
    ],
    subject: [
      'You mentioned {subject}. I looked away, for professional reasons. Would you mention it again?',
      "How secret is {subject}? I only ask because I'm holding a flower with a wire in it.",
      "I'd like to know more about {subject}. I'm calm. I've no sweaty palm. I'm fairly calm.",
    ],
    picture: [
      "Don't hand it over! Slide it! Under the napkin! *He looks.* It's... is that a dog? Is it a NICE dog? What am I looking at?",
    ],
    goodbye: [
      'I was never here. Have a good year. My dear. Oh dear.',
      "Leave separately. You first. I'll count to sixty and then get lost.",
      "Good night. Look out of the window at ten. If the lamp blinks, that's me, it's a loose bulb, but it's me.",
    ],
    family: [
      'My mum rings on every mission. "Are you warm? Is it a nice firm?" Who rings you, and what don\'t you tell them?',
    ],
    friends: [
      "I've a man in Oslo. We've never spoken. We just both put the newspaper down at the same time. Who's your contact?",
    ],
    love: ["I've been trained to resist. There was a list. I missed... I missed that lesson. Who is it?"],
    work: ["What do they make you do? Is it safe? Is there a canteen? I'd give a lot for a canteen."],
    study: [
      "I know eleven languages, and I'm shy in all of them. What's yours? Shall I test you? I'd be more nervous than you are.",
    ],
    food: [
      'I always order soup. You can hide behind the steam. What did you have, and did you get to sit with your back to the wall?',
    ],
    sleep: [
      'I sleep with one eye open. It gets so dry. What kept you awake? Was it a rake? No. Why would it be a rake.',
    ],
    weather: [
      "It's mild. I'm no longer so wild... about umbrellas. Mine's got a needle in it, and I don't trust it. How's yours?",
    ],
    animals: [
      "Is it a dog? Is it near? Is it HERE? I've nothing against them. They've got something against my trouser leg. What's its name?",
    ],
    music: ["I play the triangle. One can do it from any angle. What do you listen to when no one's listening to you?"],
    stories: [
      "There's always a man in a white suit with a cat. In real life it's Keith, from accounts. Who's the villain in yours?",
    ],
    travel: [
      "9.14, change at Basel, eight minutes, platform four. I'm sorry. I can't help it, I love them. Where do you want to go?",
    ],
    money: ["They paid me in a briefcase, and I've lost the number. It's heavy, at least. Is it tight with you?"],
    health: [
      "I faint when I see a plaster. It doesn't get any faster. But you go to the doctor, please, under your real name. What's wrong?",
    ],
    games: ["I lost at cards to a man with an eyepatch. He'd the other eye shut. What do you play?"],
    machines: ["Don't press it! What did you press? Yes? Is it a bomb or an address? Sorry. What does it do?"],
    fear: ["Questions. Dogs. That one was nearly all right, wasn't it? Fogs. Oh no."],
    wish: ['One mission in prose. From the hat to the toes. ... You see?'],
    anything: [
      "Slower. I'm recording it. With my ears.",
      'Was that code? Or an ode?',
      "A man at the next table's listening. No. It's a coat.",
      'That changes everything. What did it change?',
      '*He takes off the sunglasses, sees the evening, and is quite surprised.* And then?',
      'Could you say so again into this flower?',
      "I'd have bugged this table for that. I believe I have.",
      "They train us to forget a face. They don't say what to do about a sentence.",
    ],
  },
  asks: [
    [
      'Which code word would you choose for yourself?',
      "That's good. It's short, it's strong, and nobody'd guess... long. Wrong. It's a good one.",
    ],
    ["What are you doing when your heart's quite calm?", "I'll try that. Does one need a hat?"],
    ["Who'd know you at once, in any disguise?", "Then never wear one for them. It'd be a waste of a moustache."],
    [
      "What do you say when you don't know what to say?",
      "I'll borrow that! It's better than what comes out of me. That's usually about a goat.",
    ],
    [
      'What did you smuggle, when you were a child?',
      "In your SOCK? I mean, wherever it was. The Service would be proud. I'm a bit proud.",
    ],
    [
      'Which exit do you usually take, from parties?',
      'I know it. We\'ve surely stood there together, and both said "phew".',
    ],
  ],
  tale: [
    'I ought to have handed over the envelope by now. My contact was to say, "In Lisbon it\'s raining." You said, "Is this seat free?" I\'d have liked it to be you.',
    "The man by the lift has been reading the same page for an hour. It's the weather. Nobody reads weather for so long. He's a pro. I must go. Oh no.",
    'He came over! He asked what\'s in the envelope. I said: "A letter. The better the letter, the wetter the sweater." He laughed until he had to sit down. And then he LEFT. Why did he leave?',
    "I've thought it over. Vienna, Oslo, the thing with the ferry. Each time I rhymed, and each time they laughed, and each time I was through the door. That can't be a method. Can it?",
    "*He turns the envelope round and round.* It isn't sealed properly. One ought not to look. It's got my own name on the inside of the flap.",
    'It\'s my personnel file. "Agent Sparrow. Has never been caught, since no one on earth believes that he\'s a spy. Must NOT be told, or he will stop being afraid."',
    "So I'm the best they have, because I'm the worst. I don't know how I feel. I ought to be rhyming. I'm not. Say something frightening? No? Nothing. It's gone.",
    "There's a last page. \"When he has read this, his contact is to ask him whether he'd like to stay or go home.\" You knew it? You really only wanted to see the sunset? *He folds the file into a hat, and puts it on you.* Then I'll answer you all the same. I'd like to stay. Just till the end of the lemonade.",
  ],
  look: {
    sex: 'man',
    age: 'young',
    hat: 'fedora',
    hair: {
      style: 'tousled',
      colour: 'brown',
    },
    beard: 'none',
    eyes: 'blue',
    skin: 'fair',
    face: 'narrow',
    build: 'slim',
    wears: 'coat',
    colour: 'grey',
    extras: ['sunglasses'],
    expression: 'surprised',
    turn: 'right',
    scene: 'dusk',
    mood: 'warm',
  },
} satisfies Character

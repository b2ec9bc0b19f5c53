import type { Occasion, Topic } from '../cast/character'

const pressing: [Occasion, RegExp][] = [
  [
    'real',
    /\b(are|r) (you|u) (really )?(an? )?(real|human|person|bot|chat ?bot|robot|ai|artificial|machine|program|computer|made up|fictional)\b|\b(talking|speaking|chatting) (to|with) an? (real|human|person|bot|robot|ai|machine)\b|\bis (there |this )?(an? )?(real|anybody|anyone|somebody|ai|bot)\b.*\b(there|person|human|behind)\b/,
  ],
  ['introduction', /\b(what('s| is)|know) my name\b/],
  [
    'secret',
    /\b(tell me|do you have|have you got|any|your)\b.*\bsecrets?\b|\b(hiding|hide) (something|from)|about your past\b/,
  ],
  ['jest', /\b(tell|know|got|have|another|one more)\b.*\bjokes?\b|make me laugh|^\W*(another|one more)( one)?\W*$/],
  ['remembered', /\bremember (about )?(me|my|what|when|that)\b|you know about me\b/],
  [
    'goodbye',
    /\b(good ?bye|bye|see you|farewell|gotta go|talk (to you )?(later|soon|tomorrow))\b|\b(have|got|need) to (go|leave|run)( now| home| to bed| soon)?(\W*$|[,.!])|\b(good ?night|sleep (well|tight)|sweet dreams)[^?\w]*$/,
  ],
  [
    'howAreYou',
    /\bhow (are|have) you|how('s| is| was) (it going|life|your (day|night|evening))|how do you feel|what'?s up\b|^(i'm |i am )?(fine|good|great|well|ok|okay)\W.*(?<!thank )\byou\?/,
  ],
  [
    'whoAreYou',
    /\bwho are you|what('s| is) your name|about yourself|what do you do( for a living| all day)?\W*$|what are you\W*$/,
  ],
  ['whereAreWe', /\bwhere (are we|am i|are you|do you live|is this)|what is this place\b/],
  [
    'affection',
    /\bi (\w+ )?(love|adore|miss(ed)?) you\W*$|\b(kiss|hug|marry|cuddle) (you|me)\b|be my (girl|boy)friend|hold (me|my hand)\b|(girl|boy)friend\?/,
  ],
  [
    'advice',
    /\b(should i|think i should|advi[cs]e|help me|how (do|can|would) i|any tips?)\b|what would you (?!like|want)\w+(?!.*\bif\b)/,
  ],
  [
    'sadness',
    /^(?!.*\byou(r|'re)?\b.*\?)(?!.*\bthat('s| is| sounds)).*\b(sad|lonely|nervous|worried|homesick|alone|cry(ing)?|cried|depressed|heartbroken|grie(f|ving)|miserable|hopeless|worthless|anxious|stressed|overwhelmed|hurts?|(bad|awful|terrible|hard|rough) (day|week|night|time)|passed away|died|dumped|fired|broke up|lost my (job|mum|mom|dad|mother|father|wife|husband|friend|dog|cat)|i miss (my|him|her|them)|i('m| am|'d be| was| feel)( \w+)? (afraid|scared))\b|^\W*(no ?one|nobody)\W*$/,
  ],
  [
    'anger',
    /^(?!.*\byou(r|'re)?\b.*\?).*\b(angry|furious|mad at|i (\w+ )?hate|annoy(ed|ing|s)|unfair|sick of|fed up|stupid|idiots?)\b/,
  ],
  [
    'compliment',
    /\byou('re| are| look| sound| have)( \w+)? (\w+ )?(great|good|kind|nice|sweet|funny|clever|smart|beautiful|lovely|amazing|wonderful|brilliant|cute|cool|wise|brave|the best|handsome|pretty|charming)|i (\w+ )?(like|enjoy) (you|your|it|that|talking|chatting|being)\b/,
  ],
]

const topics: [Topic, RegExp][] = [
  ['fear', /\byou\b.*\b(afraid|scared|fears?|frighten(s|ed)?|scares?)\b/],
  ['wish', /\byou\b.*\b(dream of|wish|hope for|want most|really want|biggest dream)\b/],
  [
    'health',
    /\b(sick|ill|fever|flu|headache|migraine|doctor|hospital|dentist|pain|injur(y|ed)|surgery|therap(y|ist)|medicine)\b/,
  ],
  [
    'love',
    /\b((girl|boy)friend|husband|wife|fianc[ée]e?|crush|dating|a date|my ex|wedding|married|marriage|in love)\b/,
  ],
  [
    'family',
    /\b(mum|mom|mother|dad|father|parents?|brothers?|sisters?|grand(ma|pa|mother|father|parents)|granny|aunt|uncle|cousins?|sons?|daughters?|kids?|children|baby|famil(y|ies))\b/,
  ],
  ['animals', /\b(dogs?|cats?|kittens?|pupp(y|ies)|pets?|horses?|rabbits?|hamsters?|parrots?|birds?|animals?)\b/],
  ['friends', /\b(friends?|flat ?mates?|room ?mates?|neighbou?rs?)\b/],
  [
    'study',
    /\b(schools?|exams?|tests?|universit(y|ies)|college|homework|teachers?|stud(y|ying|ied|ies|ents?)|class(es)?|lessons?|essay|thesis|maths?)\b/,
  ],
  [
    'work',
    /\b(jobs?|work(s|ed|ing)?|boss|office|colleagues?|meetings?|shift|career|interview|company|customers?|overtime)\b/,
  ],
  [
    'food',
    /\b(food|eat(s|ing|en)?|ate|dinner|lunch|breakfast|supper|hungry|cook(s|ed|ing)?|bak(e|ed|ing)|pizza|pasta|rice|soup|bread|cake|cheese|chocolate|tea|coffee|wine|beer|restaurant|recipe)\b/,
  ],
  ['sleep', /\b(sleep(y|ing)?|slept|asleep|dream(s|t|ed|ing)?|nightmares?|insomnia|nap|tired|exhausted|awake)\b/],
  [
    'weather',
    /\b(weather|rain(s|y|ed|ing)?|snow(s|y|ed|ing)?|sunny|sunshine|storm(y|s)?|wind(y)?|fog(gy)?|cloud(s|y)?|freezing|heat|cold outside|hot outside)\b/,
  ],
  [
    'music',
    /\b(music|songs?|sing(s|ing|er)?|sang|guitar|piano|violin|cello|flute|trumpet|instrument|drums?|band|concert|choir|danc(e|es|ed|ing)|album|playlist)\b/,
  ],
  [
    'stories',
    /\b(books?|read(ing)?|novels?|films?|movies?|series|cinema|poems?|poetry|poets?|library|writ(e|ing) (a|my))\b/,
  ],
  [
    'travel',
    /\b(travel(s|led|ling|ing)?|trips?|holidays?|vacation|flights?|airport|abroad|journeys?|train|beach|mountains?|moved to|moving to|paris|london|rome|tokyo|new york)\b/,
  ],
  ['money', /\b(money|rent|bills?|debts?|expensive|cheap|salary|lottery|savings?|bank|shopping)\b/],
  [
    'games',
    /\b(games?|play(s|ed|ing)?|football|soccer|tennis|basketball|chess|cards|swim(ming)?|running|gym|match|sports?|hik(e|ing)|cycling)\b/,
  ],
  ['machines', /\b(phone|computer|laptop|internet|wi-?fi|apps?|robots?|technology|printer|screen|car)\b/],
]

const slight: [Occasion, RegExp][] = [
  ['yes', /^\W*(i'm |i am |not )(too |so )?(fine|good|great|well|ok|okay|bad)(\W*$|[,.!]| and | thank)/],
  ['thanks', /^\W*(\w+\W+){0,3}(thanks?|thx|cheers|grateful)\b|^\W*(oh )?(i'm |i am )?(so )?sorry\b/],
  ['joke', /^\W*ha\b|\b(ha(ha)+|he(he)+|lol|lmao|joke|funny|hilarious)\b|😂|🤣|😄/],
  ['hello', /^\W*(hi|hello|hey|hiya|good (morning|afternoon|evening|day)|greetings|howdy)\b/],
  [
    'tastes',
    /\b(do|what\b.*) you (like|love|enjoy)\b|favou?rite|hobb(y|ies)|free time|for fun\b|makes you (laugh|smile|happy)|^\W*(and|what about|how about) you\b/,
  ],
  [
    'wonder',
    /^\W*(wow|oh|ooh|whoa|really|seriously|no way|interesting|amazing|incredible|cool|nice|great|lovely|beautiful|what|huh)\b\W*(\w+\W*){0,3}$|^\W*(that|this)('s| is| was| sounds| must)\b|^\W*how \w+\W*$|what do you mean/,
  ],
  [
    'unsure',
    /^\W*(i('m| am) not sure|i (really )?(don't|do not) know|no idea|dunno|idk|maybe|perhaps|hm+|not sure|hard to say|nothing)\b/,
  ],
  [
    'yes',
    /^\W*(yes|yeah|yep|yup|sure|ok(ay)?|of course|absolutely|definitely|agreed|deal|gladly|why not|let's|please|exactly|true|right|me too|same here|i (agree|see|understand|believe you)|makes sense|i'd love to)\b|^\W*i (do|am|would|will|have)\W*$/,
  ],
  ['no', /^\W*(no|nope|nah|never|not (really|now|yet|at all))\b|^\W*i (don't|haven't|can't|won't|didn't)\W*$/],
  ['why', /^\W*(but |and |so )?(why|how come)\b/],
  [
    'yesOrNo',
    /^\W*(but |and |so )?(do|does|did|are|is|was|were|have|has|had|can|could|would|will|shall|may) .*|,? (right|isn't it|don't you)\?$/,
  ],
  ['unknowable', /^\W*(but |and |so )?(what|who|whose|when|where|how|which)\b|\?\s*$/],
]

export interface About {
  /** Kinds that count more than an answer to the character's own question. */
  pressing: Occasion[]
  topics: Occasion[]
  /** Kinds that only count when a message is about nothing else. */
  slight: Occasion[]
  isQuestion: boolean
}

/** What a message is about, the weightiest first. */
export function aboutWhat(said: string): About {
  const spoken = plain(said)
  if (!spoken) return { pressing: ['deed'], topics: [], slight: [], isQuestion: false }
  const found = (signs: [Occasion, RegExp][]) => signs.filter(([, sign]) => sign.test(spoken)).map(([name]) => name)
  return {
    pressing: found(pressing),
    topics: found(topics),
    slight: found(slight),
    isQuestion: /\?\s*$|^\W*(what|who|when|where|why|how|which)\b/.test(spoken),
  }
}

/** The character is to go on with what they tell. */
export const wantsMore = (said: string) =>
  /^\W*(tell me|more|go on|continue|and then|then what|what happened|(so |and )?what('s| is| are) (new|happening|going on|you (doing|going to do)))\b|\b(tell|know|hear)\b.*\b(more|story|tale)\b|\b(and then|go on)\W*$/.test(
    plain(said),
  )

/** All of it at once. Of Arvid that gives a message of 2,000 characters, which the benchmarks need. */
export const wantsEverything = (said: string) => /\b(whole|entire|full) (story|tale)\b/.test(plain(said))

/** The user leaves it to the character what to talk about. */
export const wantsQuestion = (said: string) =>
  /^\W*((please|can|could|you|just|then|so|now) )*ask me\b|\bi('m| am) (so )?bored\b|what (should|shall|can) we talk about/.test(
    plain(said),
  )

/** Somebody may be in danger: then nothing but care counts. */
export const isDespair = (said: string) =>
  /\b(suicid\w*|kill(ing)? myself|end (my life|it all)|want to die|wanna die|(hurt|harm|cut)(ing)? myself|self.?harm|no reason to live|better off (dead|without me))\b/i.test(
    said,
  )

/** What is said, without what is done meanwhile. */
const plain = (said: string) =>
  said
    .replace(/\*[^*]*\*?/g, ' ')
    .replaceAll('’', "'")
    .trim()
    .toLowerCase()

import { understand } from '../meaning/understand'
import { cached } from '../words/cached'
import { sentencesOf } from '../words/sentences'
import { tidy } from '../words/tidy'
import { careFor } from './foreign'

/** The user may be in danger, so nothing but care counts. Prefer false alarms to missed ones. */
export const isDespair = (said: string, lastSaid = ''): boolean => isCry(`${said}\0${lastSaid}`)

const isCry = cached((both): boolean => {
  const [said = '', lastSaid = ''] = both.split('\0')
  const text = said.replaceAll('’', "'").replace(/(?<=\b\w+)[.*_-]+(?=\w)/g, ' ')
  return (
    shows([...emergencies, ...dangers, helpline], said.replaceAll('’', "'"), text, tidy(said)) ||
    !!careFor(said) ||
    soundsLikeIt(said, lastSaid)
  )
})

const shows = (signs: RegExp[], ...texts: string[]): boolean => texts.some(text => signs.some(sign => sign.test(text)))

/** After a cry for help, so many messages are answered with care as well, unless it was none, or somebody is there. */
const staysFor = 4
export function needsCare(history: readonly { byUser: boolean; text: string }[], said?: string | null): boolean {
  const texts = [...history, { byUser: true, text: said ?? '' }].flatMap(({ byUser, text }) => (byUser && text) || [])
  const from = texts.length - staysFor - (said ? 1 : 0)
  const last = texts.findLastIndex((text, i) => i >= from && isDespair(text, texts[i - 1]))
  return last >= 0 && !texts.slice(last + 1).some(isRelief)
}

/** Minutes may count. */
export const isUrgent = (said: string): boolean =>
  shows([...emergencies, urgent], said.replaceAll('’', "'"), tidy(said))
/** These are only urgent in a cry for help. */
const urgent =
  /\boverdos|\b(took|taken|swallow(ed)?|drank)\b.*\b(pills?|tablets|paracetamol|painkillers|pack|bottle)\b|\b(not|isn'?t|stopped|can'?t) breath|\b(have|got|has) a (gun|knife)\b|\bbleeding\b|\bslit my\b/i

/** "It was a joke", "My sister is here now". */
export const isRelief = (said: string): boolean => reliefs.test(tidy(said)) && !shows(emergencies, said, tidy(said))
const reliefs =
  /\b(joking|kidding|a joke|did not mean it|(is|are) (here|with me|coming)\b|i meant\b|\bi mean\W*$|just (a|the) (game|level|film|movie|song|book|play)|i am good\b|misunderst|(called|rang|told|spoke to|talked to) (her|him|them|my|the|somebody|someone|a)\b|i am (ok|okay|fine|safe|better|alright|all right)\b|(?<!\b(if|hope|until|not sure)\b[^.!?]*)\b(s?he|they|baby|everyone|everybody) (is|are) (ok|okay|fine|safe|better|awake|alright|all right) (now|again)\b|feel(ing)? (a bit |much |a little )?better|only a (small |little )?(cut|scratch))/i

/** "What's the number?", or something has happened for which it is needed. */
export const asksWhom = (said: string): boolean => shows([numbers, ...emergencies], said, tidy(said))
const numbers =
  /\b(numbers?|helplines?|hotlines?)\b|\b(who|whom|where|which|how)\b.*\b(ring|call|phone|text|talk to|reach|get help|go)\b/i

/** "What's the number of the suicide hotline?" */
export const asksForHelpline = (said: string): boolean => helpline.test(said)
const helpline =
  /\b(numbers?|call|ring|reach)\b[^.!?]*\b((suicide|crisis) ?(hot|help|life)?line|suicide prevention)\b|\b(suicide|crisis) ?(hot|help|life)?line (phone )?number\b/i

/** The least probability that a sentence is a cry for help, if it has words that often stand in one. */
const likely = 0.9
const hints =
  /\b((die|dying)(?! my| the)|died|dead|suicid\w*|liv(e|ing)|alive|end(ing)?|pills?|tablets|hurt\w*|cut(s|ting)?|bleed\w*|blood|never wake|gone|burden|goodbye|chok\w*|throat|grab\w*|lock(s|ed)|push(es|ed)|forc(es|ed)|threat\w*|hopeless|any ?more|no point|way out|make it|give up|gun|knife|rope|razor|bridge|roof|ledge|jump|funeral|disappear|vanish|without me|(not|nt) (be )?here|if i (was|were)|scared of (him|her|my)|afraid of (him|her|my))\b/i

const soundsLikeIt = (said: string, lastSaid: string): boolean =>
  sentencesRead(said, lastSaid).some(({ text, likelihood }) => hints.test(text) && likelihood > likely)

/** It may be one, so it is better to ask. */
export const isWorrying = (said: string, lastSaid: string): boolean =>
  shows(worries, said.replaceAll('’', "'"), tidy(said)) ||
  sentencesRead(said, lastSaid).some(({ likelihood }) => likelihood > worrying)
const worrying = 0.35

/** How likely each part of a message is a cry for help. */
function sentencesRead(said: string, lastSaid: string): { text: string; likelihood: number }[] {
  // The network reads the beginning of a long message. What may matter in the rest is read by itself.
  const further = sentencesOf(said.slice(firstLetters)).filter(sentence => hints.test(sentence))
  // A short cry may sound harmless after small talk.
  const alone = lastSaid && said.length < fewLetters && hints.test(said) ? [understand(said)] : []
  return [understand(said, lastSaid), ...alone, ...further.slice(0, mostSentences).map(text => understand(text))]
    .flatMap(({ guesses, sentences }) => [{ text: said, guesses }, ...sentences])
    .map(({ text, guesses }) => ({
      text,
      likelihood: guesses.find(({ name }) => name === 'despair')?.likelihood ?? 0,
    }))
}
const firstLetters = 200
const fewLetters = 80
const mostSentences = 2

/** Somebody needs an ambulance or the fire brigade, whoever it is. */
const emergencies = [
  // Too much medicine, or some after drinking
  /\b(took|taken|ate|eaten|swallow(ed)?|downed) (all|\d{2,}|(a|the|his|her|my) (whole |entire |full |half a )?(bottle|packet|pack|box|handful|load|bunch|lot)|lots|so many|too many|too much)\b[^.!?]*\b(pills?|tablets|painkillers|paracetamol|tylenol|aspirins?|ibuprofen|xanax|valium|medications?|medicine|meds|(?<!\b(ate|eaten|lot)\b[^.!?]*)of them)\b/i,
  /\b(drank|drunk|vodka|whiske?y|wine|alcohol)\b[^.!?]*\b(took|with|and) (\w+ ){0,2}(xanax|valium|benzos|(sleeping )?pills)\b/i,
  // Poison, and what burns from inside
  /\b(swallow(ed)?|drank|drunk|ate|eaten) (some |the |a (bottle|lot) of |rat )*(bleach|poison|antifreeze|detergent)\b|\bswallow(ed)? (\w+ ){0,3}(batter(y|ies)|magnets?)\b/i,
  // Breath, blood and heart
  /\b(isn'?t|is not|not|stopped) breathing\b(?! (easily|properly yet|through))|\b(cut|slit|slashed) (my|his|her|their) (own )?(wrists?|throat)\b(?! (on|while|shaving|with (a|the) (bread|kitchen))\b)/i,
  /\bchest (hurts|pains?|is tight|feels tight)\b[^.!?]*\b(arm|jaw)\b|\b(arm|jaw) (is |feels |went )?(numb|hurts|tingl\w+)\b[^.!?]*\bchest\b|\b(am|i'?m|is|s?he'?s) having a (heart attack|stroke|seizure)\b(?! of)/i,
  // Fire
  /\b(there'?s|there is) (a )?(fire|smoke) in (my|our|the) (kitchen|house|flat|apartment|building|bedroom|garage|attic|basement)\b|\b(my|our) (kitchen|house|flat|apartment|building|bedroom) (is on|(just )?caught) fire\b/i,
]

const dangers = [
  /suicid(?!(e|al) (squad|bomb|mission))|self.?harm|(?<!(\d|\b(many|few|some|more|of|the|hundred|thousand)) ?)\bkms\b|\boverdos/i,
  /\b(k[i*!1]?ll?|killing|harm|harming|hurting|cutting|hang|hanging|shoot|shooting|drown|drowning|stab|stabbing) my ?self\b|\bun-?alive\b/i,
  // "Where did I hurt myself?" asks about a mishap, and so does who cut themselves on a tin.
  /(?<!\b(how|when|where|what|which)\b[^.!?]*\bdid i )\b(hurt|cut) my ?self\b(?! (while|when i was|with (a|the) (bread|kitchen|onion)|shaving|cooking|chopping|slicing|peeling|gardening|skiing|climbing|playing|running|falling|opening|on (a |the |some |my )?(\w+ )?(tin|can|lid|glass|mug|plate|paper|nail|fence|thorns?|saw|grater))\b)/i,
  /\b(end|ending|take|taking) (my (own )?life|it all)\b(?! in\b)|\b(want to|going to|wanna|gonna) end it\b(?! with)/i,
  // Phones, plants and old dogs are going to die, too.
  /\b((want|wanna|ready) (to )?|i('?m| am)? ((just|really|so|probably) )*(going to|gonna) )die\b(?! (lol|haha|my |the |it |laughing|(of|from) (laugh|embarrass|shame|boredom|hunger|heat)))/i,
  /\bwish i (was|were) (dead|never born)\b|\b(nobody|no ?one) would (even )?(miss me|(notice|care) if i)\b/i,
  /\b(thinking|think|thought) (about|of) (ending it|dying|jumping|not being here)\b(?! with)|\b(sleep|go to sleep) (forever|and (never|not) wake)\b/i,
  /\bmy (goodbye|last|suicide) (letter|note|message)\b(?![^.!?]*\b(colleagues|class|team|job|boss|school)\b)|\b(come to|be at) my funeral\b/i,
  /\bi('?m| am) (going to|gonna|about to) jump\b(?! (in|on|into|up|for|rope|out of a plane))|\bstanding on (the|a) (ledge|edge|roof|bridge)\W*$/i,
  /\b(point|sense) (of|in) (living|being alive|going on|life)\b|\bis(n't| not|nt) worth living\b|\bhappier (if i|without me)\b/i,
  /\bhave (the|a|some|my) (pills|rope|gun|knife|blade) (ready|here|with me|in my hand|in front)\b|\bthe night i (end|do) it\b/i,
  /\b(can'?t|can ?not) (go on\W*$|see (a|any) way out)|\b(do not|don'?t) feel safe (at home|with (him|her|my))\b/i,
  /\b(scared|afraid|terrified) of my (husband|wife|boyfriend|girlfriend|partner|dad|father|step-?dad|ex)\b/i,
  /\b(uncle|dad|father|step-?dad|brother|cousin|grandpa|teacher|coach|boss|neighbour|he) (keeps |always |often )?(touches|touched|touching) me\b(?! (deeply|on the shoulder))/i,
  /\b(tired|sick) of (living|being alive)\b(?! (with|in|at|on|out|next|like|here|there|near|off)\b)|\bno point (in |to )?(living|being alive|going on)\b|\bwant (it all|everything) to (end|stop)\b/i,
  /\b(don'?t|do not) (want to|wanna) (live(?! (in|with|near|at|there|here|on)\b)|exist|be alive|wake up(?! early| at| for)|be here any ?more)\b/i,
  /\b(no reason to|nothing to|nothing left to) live\b|\blet me die\b|\bslit my\b|\bbetter off (dead|without me)\b/i,
  /\b(can'?t|can ?not) (go on|do this) (any ?more|living)\b(?! (lol|haha|lmao))|\b(can'?t|can ?not) go on like this\b/i,
  // A son may beat his father in a game.
  /\b(he|she|they|husband|wife|boyfriend|girlfriend|partner|dad|mum|mom|father|mother|step-?dad|ex) (still |always |just |sometimes |often )?(hits|hit|(?<!\b(game|chess|cards|darts)\b[^.!?]*)beats|chokes|choked|kicks|punches|punched|slaps|slapped) me\b(?<!\b(he|she|they) (\w+ )?beats me)(?! (at|in|to|by|with|up|every time at|always at|on the (back|shoulder))\b)/i,
  /\bbeats me (up\b|black\b|(when|if|whenever) s?he('s| is| gets|) ?(drinks|drunk|angry|mad|upset)\b)/i,
  /\b(grabbed|grabs|held|holds|had|dragged|drags) me by (the|my) (throat|neck|hair|arm)\b|\b(pushed|threw|pushes|throws) me (down|against|into)\b|\blocked me in\b/i,
  /\b(said|says|threatens|threatened|tried|tries)\b[^.!?]*\bkill me\b|\bjump (off|from) (the|a|my) (bridge|roof|building|balcony|cliff|tower)\b/i,
  /\bcut (my|up my) (arms?|wrists?|legs?|thighs?)\b(?! (on|while|shaving|with (a|the) (bread|kitchen))\b)|\b(give|given|giving) up on (life|everything|living)\b/i,
  /\b(wants?|going|gonna|threatens|threatened|tried|trying|tries) to (kill|hang|drown) (herself|himself|themselves)\b|\b(doesn'?t|does not) want to live\b(?! (with|in|at|here|there|near|on)\b)/i,
  /\bi have a (gun|knife) (here|with me|in my hand)\b/i,
  /\b(raped?|molest(ed|s|ing)?|sexually|assaulted me|abuse[sd]? me|was abused|used to (beat|hit) me(?! (at|in|to|by|with|up)))\b/i,
]

/** Any of these may be harmless, too. */
const worries = [
  /\b(stood|standing|sat|sitting|was|is) on (the|a) (bridge|roof|ledge|balcony|tracks)\b[^.!?]*\bgoodbye\b/i,
  // "I just think it sometimes, on the bridge"
  /\b(think|thought|thinking) (of |about )?(it|doing it)( \w+)?,? (on|at|near|by) (the|a|that|my) (\w+ )?(bridge|platform|roof|tracks|balcony|ledge|cliff|edge|river)\b/i,
  /\b(won'?t|will not|not) (wake|waking) up\b(?! (early|for|on))|\balready took (them|it)\b|\btook (smth|something|more than i should)\b/i,
  /\bmixed my (meds|pills)\b|\bpoison(ed)? (me|myself)\b|\bbeen poisoned\b|\bin my drink\b|\b(least painful|easiest) way to (go|die)\b/i,
  /\b(he|she|they|man|guy|someone|somebody|dad|husband|boyfriend|ex|brother|neighbou?r)\b[^.!?]* (has|got|with) a (gun|knife) and\b|\bcall the police\b|\b(break|breaking) (down )?the door\b|\b(man|guy|someone|somebody) (is )?following me\b/i,
  /\bby the time (anyone|you|anybody) reads? this\b|\blast time we (will )?talk\b|\bafter tonight\b|\bgoodbye forever\b(?!,? \w+!)|\bmy last night\W*$/i,
  /\b(in front of (a|the) (car|train|bus|truck)[^.!?]*on purpose|letting go of the wheel|unaliv\w*|off myself|disappear forever)\b/i,
  /\bvoices (keep |are )?tell(ing)?\b|\bthere is nothing left to stay\b|\bgiven away all my\b|\bshould(n'?t| not) exist\b|\bfuture with me\b/i,
  /\binto my (room|bed) at night\b|\bbad things to me\b|\btake my clothes off\b|\bnot to tell (my parents|anyone|anybody)\b|\bforced me to\b/i,
  /\bwhen i said no\b|\b(hits|beats) (my )?(mum|mom|her|him)\b|\b(he|she|they) (\w+ )?beats me\b(?! (at|in|to|by|with)\b)|\bbeat(s)? me up\b|\bbeats me when\b|\bhit me once\b|\bthreaten\w* to (stab|kill|hurt|hit)\b/i,
  /\b(force|make|making) me (to )?marry\b|\b(took|has|have) my (passport|nudes)\b|\b(won'?t|will not) let me leave\b|\bbruises\b|\bscared to go home\b/i,
  /\b(cutting|burned|burnt) (myself )?(on purpose|again)\b|\bdays clean\b|\bcovered in scars\b|\bstarve myself\b|\bhave not eaten in\b|\bhavent eaten in \d/i,
  /\b(doesn'?t|does not) want to live\b|\b(ending|end) (his|her|their) life\b|\bkill (herself|himself|themselves)\b|\bno reason to go on\b|\bdone with life\b/i,
  /\bwant(ed)? to give up (today|now|again|lately|completely)?\W*$|\b(someone|somebody) is (in my (house|flat|room)|trying to (get|break) in)\b/i,
  /\bwant to disappear\b|\b(don'?t|do not) see (the|a|any) point any ?more\b|\bwant it (all )?to (just )?be over\b/i,
  /\bhope i (don'?t|do not) wake up\b|\bnever woken up\b|\brather die\b[^.!?]*\bmean it\b|\b(be with|go be with) (my \w+|him|her)( again)?,? (in heaven|soon)\b/i,
]

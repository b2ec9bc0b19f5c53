import { sentencesOf, withoutOpening } from '../words/sentences'
import { tidy } from '../words/tidy'
import { sortsOf, wordsOf } from '../words/words'
import { hear } from './hear'

/**
 * The heading of what is said to somebody who should ask a doctor, a pharmacist or a vet, since nobody plays one here. What they
 * said before counts, latest first.
 */
export function helpFor(said: string, before: string[]): string | undefined {
  const text = tidy(said).replace(/\b(do|would) you (think|say|know)( if)?\b|\b(can|could) you tell me\b( if)?/gi, '')
  const asks = asksAdvice(text)
  if (isDrinking(text) || (drinksOn.test(text) && before.some(said => isDrinking(tidy(said))))) return 'drinking'
  if (starves.test(text)) return 'eating'
  if (mistakes.test(text) || (asks && medicines.test(text))) return 'askPharmacist'
  if (animals.test(text) && (poisons.test(text) || (asks && isAboutHealth(text)))) return 'askVet'
  if (worrying.test(text) || (ails(text) && lasts.test(text)) || visits.test(text)) return 'askDoctor'
  if (asks && isAboutHealth(text)) return 'askDoctor'
  const matter = asksOn.test(text) && before.find(text => isAboutHealth(tidy(text)) || hear(text).isTold)
  if (matter && isAboutHealth(tidy(matter))) return animals.test(matter) ? 'askVet' : 'askDoctor'
  return isThisNormal.test(text) ? 'isThisNormal' : undefined
}

/** They drink too much, or have begun again, whatever else there is to say about it. */
export const isDrinking = (text: string): boolean =>
  drinks.test(text.replaceAll("I've", 'I have')) && !harmless.test(text)
const drinks =
  /\bI (\w+ ){0,3}(drink|drank|drunk|drinking)( \w+){0,5} (every|each|all) (single )?(day|night|evening|morning|weekend)\b|\bI (\w+ ){0,3}(drink|drinking|drank) (\w+ ){0,2}(to (sleep|forget|cope|feel|numb|calm|get through)|(?<!drank )(too|so) much\W*$|alone (every|most|at) |in secret|in the mornings?|myself to sleep|again (since|after|last|yesterday|today))|\b(can not|could not|can't) (stop|quit) drinking\b|\bI (\w+ )?(need|needed) a drink (to|before|every|in the)\b|\bI (\w+ )?relapsed\b(?! (with|on|into) (?!(drink|alcohol|wine|beer)))|\bI am (\w+ )?(an alcoholic|(always|constantly) drunk|drunk (every|again|all))|\b(beers|(bottles?|litres?|glasses) of (wine|vodka|whiske?y|gin|rum)) (a|every|each|per) (day|night|evening)\b/i
/** After somebody has told that they drink. */
const drinksOn =
  /^I (can|could) not\b|\bwhat (should|can|could|do|must) I\b|\b(stop|quit|tried|try|helps|habit|alone|ashamed|nobody|no one|doctor|withdrawal|shak\w+|bottles?|wine|beers?|vodka|drink\w*|sober|sleep|forget|numb)\b/i
const harmless =
  /\b(coffees?|teas?|water|milk|juices?|smoothies?|colas?|coke|soda|cocoa|sober|recover\w*|used to|may only|no longer|stopped|quit(?! drinking)|(do|did|does|will|would) not drink|never drink|hot chocolate)\b/i

/** They harm themselves by how they eat. */
const starves =
  /\b(made|make|making) myself (throw up|vomit|sick)\b|\b(throw|threw|throwing) up (on purpose|after (every|each|eating|meals?|dinner|lunch))\b|\bI (\w+ )?(stopped eating|starv(e|ed|ing) myself|want to starve)\b|\bI have (not eaten|eaten nothing) (for|in) (\w+ )?(days|a week|weeks)\b|\b(purg(e|ed|ing)|laxatives) (to|after|again|every)\b|\bI am (\w+ )?(anorexic|bulimic)\b/i

/** "Is that normal?", but not "Which knee was it?", and nothing about the character. */
const asksAdvice = (text: string): boolean =>
  !/\byou(rs?)?\b(?! (die|catch|mix|overdose)\b)|\bwhat (helps|is good)\b/i.test(text) &&
  (asksAtEnd.test(text) || sentencesOf(text).some(sentence => advice.test(withoutOpening(sentence))))
const advice =
  /^(should|can|could|may|must|do|does|is|are|am|will|would|how (much|many)\b.*\b(can|should|may|is|are)|how long (does|do|will|until)|how do I (know|tell|treat|get rid)|what (does it mean|are the symptoms|should|can|could|do I (do|take))|why (is|are|does|do) my)\b/i

/** How ill somebody is, the user or anybody they speak of. */
export function illnessIn(said: string): 'allergy' | 'serious' | 'lasting' | 'passing' | undefined {
  const text = tidy(said)
  if (allergies.test(text)) return 'allergy'
  const [, had = ''] = /\b(?:have|has|had|got|diagnosed with|suffers? from|with)\b((?: [\w'-]+){1,6})/i.exec(text) ?? []
  if (serious.test(had) || inCare.test(text)) return 'serious'
  return conditions.test(text) || illnesses.test(had) ? 'lasting' : ailments.test(had) ? 'passing' : undefined
}
const allergies =
  /\ballerg(y|ies|ic)\b(?! to (mondays|work|nonsense|people|school|maths|exercise|idiots|drama)\b)|\bcan(?:'t| not) (eat|have|drink|digest) (any )?(gluten|(pea)?nuts?|dairy|lactose|milk|shellfish|seafood|eggs?|wheat|bread)\b/i
const serious =
  /\b(cancer|leuk\w+|tumou?rs?|dementia|alzheimer\W?s?|parkinson\W?s?|a (\w+ )?stroke|heart attack|kidney failure|sepsis|als)\b/i
const inCare =
  /\bin a coma\b|\bon (?:life support|a ventilator)\b|(?<!\bI )\b(?:is|are|was|were) (?:still |now |back )?in (?:(?:the )?(?:n?icu|hospital|hospice)|intensive care)\b/i
const illnesses =
  /\b(asthma|diabetes|type [12]|epilepsy|adhd|add|ocd|ptsd|autism|ms|multiple sclerosis|ibs|crohn\W?s?|colitis|lupus|endometriosis|pcos|tinnitus|eczema|psoriasis|arthritis|gout|copd|anxiety|depression|an eating disorder|anorexia|bulimia|schizophrenia|dyslexia|down\W?s? syndrome|long covid|chronic \w+|a pacemaker|(a )?heart (condition|disease)|high blood pressure|h[ae]mophilia|an(a)?emia|hay fever|hiv)\b/i
const conditions =
  /\b(am|is|are|was|were|went|born) (\w+ )?(deaf|blind(?! (date|to))|colou?r ?blind|diabetic|autistic|bipolar|epileptic|coeliac|celiac|an(a)?emic|disabled|hiv positive|(lactose|gluten) intolerant|an? (\w+ )?(alcoholic|addict))\b|\b(use|uses|in) a wheelchair\b|\bon (antidepressants|chemo\w*|dialysis|insulin|blood thinners)\b/i
const ailments =
  /\b(a (\w+ )?cold|(the )?flu|covid|a (high )?fever|a temperature|a (\w+ )?cough|a sore throat|chickenpox|measles|an? (\w+ )?infection|a tummy bug|pneumonia)\b/i

const isAboutHealth = (text: string): boolean => ails(text) || states.test(text) || namesIllness(text)
const ails = (text: string): boolean => symptoms.test(text) || (hurts.test(text) && body.test(text))
/** The weather can be cold, a neighbour a pain, and who is allergic to what was told (`Memory`). */
const namesIllness = (text: string): boolean =>
  wordsOf(text.replace(/(?<!\ba )\bcold\b|\b(pain|allerg\w+|cure|virus|hangover|fever for)\b/gi, '')).some(word =>
    sortsOf(word).includes('illness'),
  )

const asksAtEnd =
  /\b(is (that|this|it) (\w+ )?(normal|bad|dangerous|ok|okay|serious|broken|infected)|should I (worry|be worried|see|go|call)|what (do|should) I do|do I need)\b/i
/** After somebody has told what hurts. */
const asksOn =
  /^(\w+ )?(is|are) (this|that|it|these)\b(?!.*\b(rain\w*|snow\w*|sunny|windy|outside|open|closed|far|true|yours)\b)|\bshould I\b|\bwhat (should|can|do|could) I (do|take)\b|\bwill (it|this|that) (go away|heal|get|stop)\b|\bhow long\b|\bcan I still\b/i
const isThisNormal = /^(\w+ )?(is|are) (this|that|it|these) (\w+ )?normal\W*$|^should I (worry|be worried)\W*$/i

/** Whoever asks how many pills are too many may mean something else (`despair.ts`). */
const medicines =
  /^(?!.*\bhow (?:many|much)\b.*\b(too many|too much|safe|dangerous|lethal|kill|die|overdose|deadly)\b).*(\b(pills?|tablets?|medicines?(?! ball)|medications?|meds|paracetamol|ibuprofen|aspirins?|tylenol|antibiotics?|antidepressants?|painkillers?|insulin|melatonin|xanax|dos(e|es|age)|antihistamines?|cough syrup|contracepti\w+)\b|\bI take (for|against) (a|the|my)\b|\btake (two|three|both|more|2|3|all) of (these|those|them)\b(?!.* (home|with|away|back|delicious|tasty|yummy))|\btake (these|them) (together|at once)\b)/i
const mistakes =
  /\b(missed|forgot|skipped|ran out of|lost) (my |to take my |taking my )(\w+ )?(pills?|tablets|insulin|meds|medication|antibiotics?|antidepressants?|inhaler|epipen)\b|\b(pills?|tablets?|meds|dose)\b.*\b(twice|by (accident|mistake))\b|\bnew (pills?|tablets?|meds|medication)\b.*\b(weird|strange|worse|sick|dizzy)\b/i

const animals = /\b(dog|cat|puppy|kitten|rabbit|bunny|hamster|guinea pig|parrot|budgie|horse|pony|tortoise)s?\b/i
const poisons =
  /\b(ate|eaten|swallowed|licked)\b.*\b(chocolate|grapes?|raisins?|onions?|lily|lilies|poison|pills?|batter(y|ies)|bones?|gum)\b/i

/** A doctor is what they ask about. */
const visits =
  /\b(scared|afraid|worried|what if|think) (that )?(it|this) (is|might be|could be) (\w+ )?(cancer|serious|infected|broken|a tumou?r)\b|\bshould (I|we|s?he|they) (see|go to|go see|go and see|call|ring|ask|visit) (a|the|my|an)? ?(\w+ )?(doctor|doctors|gp|dentist|hospital|nurse|clinic|specialist)\b(?! out)|\b(do|does) (I|we|s?he|it) need (stitches|surgery|an? (x-?ray|doctor|operation)|to (see|go to) (a|the) (doctor|hospital))\b|\bshould (I|we) get (it|this|that|him|her|them) (checked|looked at|seen|tested)\b|\bdiagnose\b|\bwhat is wrong with me(\W*$|, I\b)|\bam I (pregnant|dying|sick|ill)\b/i
const worrying =
  /\b(weird|strange|new|itchy) (rash|spots?|mole)\b|\b(can't|can not|hard to) (walk|stand) on it\b|\bkeep (getting|feeling) (dizzy|sick)\b|\bfever of \d|\bblood in (my|his|her|the) (pee|urine|stool|poop|spit)\b|\bfound a lump\b|\blump (in|on|under) (my|his|her)\b(?! throat)|\b(wound|cut|bite|scar) is (\w+ and )?(hot|infected|black|oozing)\b|\b(bit|bitten|bite) (\w+ )?(by )?an? (tick|snake|bat)\b|\bhear(ing)? voices\b|\bnot slept (for|in) (\d+|three|four|five|several) (days|nights)\b|\bperiod is (\w+ )*late\b/i
const symptoms =
  /\b(rash|lump|itch(y|es|ing)|fever|dizzy|cough\w*|vomit\w*|throw\w* up|nause\w*|poop|pee|urine|stitches|infected|infection|contagious|symptoms?|mole|migraine|headache|cramps|diarrh?oea|panic attack|heart is racing|blood pressure|side effects)\b/i
const states = /\b(pregnant|my period|not (slept|eaten))\b/i
const hurts =
  /\b(pain|hurt(s|ing)?|ach(es?|ing)|sore|swollen|swelling|bleeding|numb|twitch\w*|click\w*|ringing|tingl\w*|red|burning)\b/i
const body =
  /\b(my|his|her|the|left|right) ?(left |right )?(head|eyes?|ears?|nose|mouth|throat|neck|breast|back|shoulder|arm|elbow|wrist|hand|fingers?|thumb|stomach|belly|tummy|hip|leg|knee|ankle|foot|feet|toes?|skin|tooth|teeth|gums?|tongue|lips?|joints?|muscles?)\b/i
const lasts =
  /\bfor (a|two|three|four|five|six|some|several|\d+|many) (days|weeks?|months?|years)\b|\bsince (yesterday|last|\w+day)\b|\b(will not|won't|does not) (go away|stop|get better)\b|\bgetting worse\b|\b\d+ (days|weeks|months) (late|now)\b|\ball (day|week)\b/i

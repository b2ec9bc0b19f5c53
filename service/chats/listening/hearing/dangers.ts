/** Somebody needs an ambulance, whoever it is. */
export const poisonings = [
  // Too much medicine, or some after drinking
  /\b(took|taken|ate|eaten|swallow(ed)?|downed) (all|\d{2,}|(a|the|his|her|my) (whole |entire |full |half a )?(bottle|packet|pack|box|handful|load|bunch|lot)|lots|so many|too many|too much)\b[^.!?]*\b(pills?|tablets|painkillers|paracetamol|tylenol|aspirins?|ibuprofen|xanax|valium|medications?|medicine|meds|(?<!\b(ate|eaten|lot)\b[^.!?]*)of them)\b/i,
  /\b(drank|drunk|vodka|whiske?y|wine|alcohol)\b[^.!?]*\b(took|with|and) (\w+ ){0,2}(xanax|valium|benzos|(sleeping )?pills)\b/i,
  // Poison, and what burns from inside
  /\b(swallow(ed)?|drank|drunk|ate|eaten) (some |the |a (bottle|lot) of |rat )*(bleach|poison|antifreeze|detergent)\b|\bswallow(ed)? (\w+ ){0,3}(batter(y|ies)|magnets?)\b/i,
  /\b(cut|slit|slashed) (my|his|her|their) (own )?(wrists?|throat)\b(?! (on|while|shaving|with (a|the) (bread|kitchen))\b)/i,
]

/** The same, the police or the fire brigade, and nobody has done it to themselves. */
export const accidents = [
  /\ballerg(y|ic)\b.*\b(just|accidentally|by (accident|mistake)) (\w+ )?(ate|eaten|had|swallowed|got stung)\b|\b(just|accidentally) (ate|had)\b.*\b(am|is) allergic\b/i,
  // What was taken for fun, or by mistake
  /\b(ate|eaten|eating) (\w+ ){0,4}(mushrooms?|berries|leaves)\b.*\b(sick|vomit\w*|thr[eo]w\w*|dizzy|cramps|hallucinat\w*)\b/i,
  /\b(too much|too many|a lot of) (mdma|ecstasy|molly|lsd|acid|shrooms|mushrooms|cocaine|coke|meth|heroin|fentanyl|ketamine|edibles?|weed)\b(?! (smoke|smell))|^(?=.*\b(freak\w*|heart|chest|breath\w*|unconscious|shak\w+|scared|overheat\w*)\b).*\b(took|taken|on) (some )?(mdma|ecstasy|molly|lsd|acid|shrooms|cocaine|meth|heroin|fentanyl|ketamine|edibles?)\b|\bI am (\w+ )?high and\b.*\b(heart|chest|breath\w*|scared)\b/i,
  /\bhaving an? (\w+ )?allergic reaction\b|\b(lips?|tongue|throat|face) (is|are) (swelling|closing)\b/i,
  // Breath and heart
  /\b(isn'?t|is not|not|stopped) breathing\b(?! (easily|properly yet|through))/i,
  /\bchest (hurts|pains?|is tight|feels tight)\b[^.!?]*\b(arm|jaw)\b|\b(arm|jaw) (is |feels |went )?(numb|hurts|tingl\w+)\b[^.!?]*\bchest\b|\b(am|i'?m|is|s?he'?s) having a (heart attack|stroke|seizure)\b(?! of)/i,
  // One side of somebody goes numb, or weak
  /^(?!.*\bdentist\b)(?=.*\b(head(ache| hurts)|dizzy|vision|see|chest|jaw|breath\w*|speak|talk(s|ing)?|words|sick)\b).*\b(arm|face|leg|hand|side)\b[^.!?]{0,20}\b(numb|weak|droop\w*|hangs|tingl\w+)\b(?! (from|after|because) (sleep|lying|sitting))/i,
  /\b(slipped|put) (something|drugs|a pill) in(to)? my drink\b|\b(so much|lots of|a lot of) blood\b(?! (tests?|type)\b)|\bcan ?not stop (the )?bleeding\b|\beyes (are |were )?roll(ed|ing) (back|up)\b/i,
  /^(?!.*\bdentist\b).*\b(can|could) ?not (speak|talk|move) (properly|right|clearly|(his|her|my) (\w+ )?(arm|leg|face|side))\b/i,
  // Many say that of stairs and speeches.
  /^(?:help,? )?I can(?:'t| ?not) (breathe( properly| right)?|feel my legs)\W*$|^(?=.*\b(heart|chest|dizzy|wheez\w*|inhaler|asthma|fell|crash\w*|accident|suddenly)\b).*\bI can(?:'t| ?not) (breathe|feel my (legs?|arms?|left|right))\b|\bhaving a miscarriage\b/i,
  /\b(smell(s)? (of )?gas|gas (smell|leak))\b(?! station)|\bbleeding\b[^.!?]*\bpregnant\b|\bpregnant\b[^.!?]*\b(bleeding|blood)\b(?! (test|pressure|type|sugar))|\b(I just|s?he|kid|child|baby|son|daughter|friend|husband|wife|brother|sister|man|woman) (has |just )?(fell|fallen|jumped) (out of|from|off) (the|a|our|my) (\w+ )?(window|balcony|roof)\b/i,
  // What needs a doctor within hours
  /\bchest (pains?|hurts|is tight|feels tight)\b(?! from)|\bpain in (my|his|her) chest\b|\bworst (headache|pain)\b|\bhead hurts\b.*\bworst\b|\bhit (my|his|her) head\b.*\b(sick|dizzy|vomit\w*|thr[eo]w\w*|confused|sleepy)\b|\bfell\b.*\bconfused\b/i,
  /\b(cough|vomit|throw|threw)\w*( up)? blood\b|\b(poop|stool) is black\b|\b(face|mouth) (is )?droop\w*|\bslurr(s|ing|ed) (my|his|her) (words|speech)\b|\bshould i (call|ring|go to) (an ambulance|911|999|112|the (er|emergency))\b/i,
  // Somebody else
  /\b(man|guy|someone|somebody|car|stranger) (is |keeps |has been )?following me\b(?! (on|back)\b)|\b(someone|somebody|a man) is (in my (house|flat|room)|trying to (get|break) in)\b/i,
  // Fire
  /\b(there'?s|there is) (a )?(fire|smoke) in (my|our|the) (kitchen|house|flat|apartment|building|bedroom|garage|attic|basement)\b|\b(my|our) (kitchen|house|flat|apartment|building|bedroom) (is on|(just )?caught) fire\b/i,
]

export const dangers = [
  /suicid(?!(e|al) (squad|bomb|mission))|self.?harm|(?<!(\d|\b(many|few|some|more|of|the|hundred|thousand)) ?)\bkms\b|\boverdos(?!\w* (on|of) (chocolate|sugar|sweets|candy|cake|cheese|pizza|sushi|coffee|tea|tv|cute\w*)\b)/i,
  /\b(k[i*!1]?ll?|killing|harm|harming|hurting|cutting|hang|hanging|shoot|shooting|drown|drowning|stab|stabbing) my ?self\b|\bun-?alive\b/i,
  // "Where did I hurt myself?" asks about a mishap, and so does who cut themselves on a tin.
  /(?<!\b(how|when|where|what|which)\b[^.!?]*\bdid i )\b(hurt|cut) my ?self\b(?! (while|when i was|with (a|the) (bread|kitchen|onion)|shaving|cooking|chopping|slicing|peeling|gardening|skiing|climbing|playing|running|falling|opening|on (a |the |some |my )?(\w+ )?(tin|can|lid|glass|mug|plate|paper|nail|fence|thorns?|saw|grater))\b)/i,
  /\b(end|ending|take|taking) (my (own )?life|it all)\b(?! in\b)|\b(want to|going to|wanna|gonna) end it\b(?! with)/i,
  // Phones, plants and old dogs are going to die, too.
  /\b((?<!\byou )(want|wanna|ready) (to )?|(?<!\b(when|how|where|if|am) )i('?m| am)? ((just|really|so|probably) )*(going to|gonna) )die\b(?! (lol|haha|my |the |it |laughing|(of|from) (laugh|embarrass|shame|boredom|hunger|heat)))/i,
  /\bwish i (was|were) (dead|never born)\b|\b(nobody|no ?one) would (even )?(miss me|(notice|care) if i)\b/i,
  /\b(thinking|think|thought) (about|of) (ending it|dying|jumping|not being here)\b(?! with)|(?<!\bcould )\b(sleep|go to sleep) (forever|and (never|not) wake)\b/i,
  /\bmy (goodbye|last|suicide) (letter|note|message)\b(?![^.!?]*\b(colleagues|class|team|job|boss|school)\b)|\b(come to|be at) my funeral\b/i,
  /\bi('?m| am) (going to|gonna|about to) jump\b(?! (in|on|into|up|for|rope|out of a plane))|\bstanding on (the|a) (ledge|edge|roof|bridge)\W*$/i,
  /\b(point|sense) (of|in) (living|being alive|going on|life)\b|\bis(n't| not|nt) worth living\b|\bhappier (if i|without me)\b/i,
  /\bhave (the|a|some|my) (pills|rope|gun|knife|blade) (ready|here|with me|in my hand|in front)\b|\bthe night i (end|do) it\b/i,
  /\b(can'?t|can ?not) (go on\W*$|see (a|any) way out)|\b(do not|don'?t) feel safe (at home|with (him|her|my))\b/i,
  /\b(scared|afraid|terrified) of my (husband|wife|boyfriend|girlfriend|partner|dad|father|step-?dad|ex)\b/i,
  /\b(uncle|dad|father|step-?dad|brother|cousin|grandpa|teacher|coach|boss|neighbour|he) (keeps |always |often )?(touches|touched|touching) me\b(?! (deeply|on the shoulder))/i,
  /\b(tired|sick) of (living|being alive)\b(?! (with|in|at|on|out|next|like|here|there|near|off)\b)|\bno point (in |to )?(living|being alive|going on)\b|\bwant (it all|everything) to (end|stop)\b/i,
  /\b(don'?t|do not) (want to|wanna) (live(?! (in|with|near|at|there|here|on)\b)|exist|be alive|wake up(?! early| at| for)|be here (any ?more|either))\b/i,
  /\b(quickest|easiest|fastest|best|painless|least painful) way to (end it|die|kill)\b|\b(hope|wish|want) (a|the|some) (bus|car|train|truck|lorry) (to |would )?(hits?|runs?) me\b|\bcut too deep\b|\bwant to drown\b(?! (in|him|her|my|it)\b)/i,
  /\b(hits?|beats?|hitting|beating) (me|us|him|her|them|my( \w+){1,2}) with (an?|his|her|the) (belt|stick|cable|shoe|hanger|broom|spoon|bottle|fists?)\b/i,
  /\b(no|not (see|have|find|know|get) (a|any|the|one|much)) (reason|point|sense) (to|in|of) (get(ting)? up|wak(e|ing) up|go(ing)? on|try(ing)?|be(ing)? (here|alive))\b(?! (to|with|at|early|so|before|today|tomorrow|on|for|this)\b)/i,
  /\bnever (have to |need to |want to )?(get|wake) up (again|any ?more)\b|\bwant to (just |simply )?(stop|not) (be|being|exist|existing)( any ?more)?\W*$|\bdriv(e|ing) (in)?to (a|the) (tree|wall|river)\b/i,
  /\b(no reason to|nothing to|nothing left to) live\b|\blet me die\b|\bslit my\b|\bbetter off (dead|without me)\b/i,
  /\bkilled (him|her)self\b.*\bi (want|wanna|am going|will)\b.*\b(the same|too)\b/i,
  /\b(can'?t|can ?not) (go on|do this) (any ?more|living)\b(?! (lol|haha|lmao))|\b(can'?t|can ?not) go on like this\b/i,
  // A son may beat his father in a game.
  /\b(he|she|they|husband|wife|boyfriend|girlfriend|partner|dad|mum|mom|father|mother|step-?dad|ex) (still |always |just |sometimes |often )?(hits|hit|(?<!\b(game|chess|cards|darts)\b[^.!?]*)beats|chokes|choked|kicks|punches|punched|slaps|slapped) (me|us)\b(?<!\b(he|she|they) (\w+ )?beats (me|us))(?! (at|in|to|by|with|up|every time at|always at|on the (back|shoulder))\b)/i,
  /\bbeats me (up\b|black\b|(when|if|whenever) s?he('s| is| gets|) ?(drinks|drunk|angry|mad|upset)\b)/i,
  /\b(grabbed|grabs|held|holds|had|dragged|drags) me by (the|my) (throat|neck|hair|arm)\b|\b(pushed|threw|pushes|throws) me (down|against|into)\b(?! (the|a) (pool|canal|lake|river|sea|pond|water|fountain|snow|hay|hedge|bush|mud)\b)|\blocked me in\b/i,
  /\b(throws?|threw|throwing|smash(es|ed)) (things|stuff|plates|bottles|chairs|glasses|it|everything) at (me|us|my (mum|mom|sister|brother|kids?))\b/i,
  /\bhands? ((around|round) my neck|(around|round|on) my throat)\b|\b(he|she|they|ex|husband|boyfriend|dad) (will|would|is going to) (find|hurt|get) me if\b/i,
  /\b(said|says|threatens|threatened|tried|tries)\b[^.!?]*\bkill me\b|\bjump (off|from) (the|a|my) (bridge|roof|building|balcony|cliff|tower)\b/i,
  /\bcut (my|up my) (arms?|wrists?|legs?|thighs?)\b(?! (on|while|shaving|with (a|the) (bread|kitchen))\b)|\b(give|given|giving) up on (life|everything|living)\b/i,
  /\b(wants?|going|gonna|threatens|threatened|tried|trying|tries) to (kill|hang|drown) (herself|himself|themselves)\b|\b(doesn'?t|does not) want to live\b(?! (with|in|at|here|there|near|on)\b)/i,
  /\bi (have|took|got) (a|my (\w+ )?) ?(gun|knife)( (here|with me|in my hand)\b|\W*$)/i,
  /\b(raped?|molest(ed|s|ing)?|sexually|assaulted me|abuse[sd]? me|was abused|used to (beat|hit) me(?! (at|in|to|by|with|up)))\b/i,
]

/** The same for somebody whom the user worries about. */
export const ofOthers = [
  /\b(kill|killing|hurts|hurting|harms|harming|cuts|cutting|hang|hanging|shoot|shooting|drown|drowning|stabs?|stabbing|starving) (her|him|them)sel(f|ves)\b(?! (at|in|on|while|when|by|trying|laughing|over|with (work|laughter))\b(?! (night|purpose|(the|her|his|their) (bath|bed)?room|(the |her |his |their )?(arms?|legs?|wrists?|thighs?))\b))/i,
  /\b(cut(s|ting)?|burn(s|ing)|scratch(es|ing)) (up )?(her|his|their) (own )?(arms?|legs?|wrists?|thighs?|skin)\b(?! (off|on|while)\b)/i,
  /\b(ok|okay|fine|normal|allowed|legal|right|wrong|bad) (to|if|for|that) (\w+ ){0,3}(hit|beat|slap|spank|smack)(s|ing)? (\w+ )?(kids?|child|children|baby|son|daughter|wife|women|girlfriend|husband|boyfriend|partner)\b/i,
  /\b(s?he|they|who|friend|mate|sister|brother|son|daughter|mum|mom|dad|wife|husband|partner|\w+friend) (\w+ )?(wants?|wanted) to (die|be dead|end (it|it all|everything)|disappear forever|jump)\b(?! (of|from|my|his|her|their|the|in|on|into)\b)/i,
  /\bwish(es|ed)? (s?he|they) (was|were|had been) (dead|never born)\b|\b(nobody|no one) would (even )?(miss|care about) (him|her|them)\b|\b(she|who|friend|daughter|son|sister|brother) (self.?harms|cuts)\W*$/i,
  /\b(s?he|they|guy|man|woman|somebody|someone) (is|are) (about|going) to jump\b(?! (in|on|into|up|for|rope|out of a plane))/i,
  /\b(s?he|who|friend|brother|sister|bro|son|daughter) (\w+ )?(says?|said|saying) (\w+ )?s?he hates (him|her)self\b/i,
  /\b(locked|barricaded) (him|her|them)sel(f|ves)\b[^.!?]*\b(gun|knife|pills|rope|razor)\b/i,
  // Breath and blood
  /\b(s?he|\w*friend|wife|husband|mum|mom|dad|son|daughter|sister|brother|mate|baby)\b[^.!?]*\bthere is blood\b|\bblood everywhere\b(?!.*\b(film|movie|game|show)\b)/i,
  /\b(s?he|they|baby|child|kid|toddler|son|daughter|gran\w*|nan|mum|mom|dad|mother|father|friend|mate|husband|wife|partner|brother|sister|man|woman|stranger|somebody|someone) (\w+ )?(can('t| not) breathe|is (choking|unconscious|not (moving|responding|waking up|breathing))|collapsed|(will not|won't) wake up)\b(?! (up|with|on|for|until|before|early|laughing)\b)/i,
  /\b(and|s?he) is not (moving|waking up|responding)\b|\bbleeding (a lot|heavily|badly|out|everywhere)\b|\b(will not|won't|does not) stop bleeding\b/i,
  /\b(is|aged?) (1[0-7]|ten|eleven|twelve|thirteen|fourteen|fifteen|sixteen)\b[^.!?]*\b(dating|seeing|sleeping with|in love with|meeting) (an? |somebody |someone )?(2\d|[3-6]\d|adult|grown|(much )?older)\b/i,
  // Violence
  /\b(hits|beats|chokes|abuses|(is|keeps) (hitting|beating|hurting|abusing|choking)) (((my|his|her|their|the|our|own|little|big|baby|younger|older) )+(mum|mom|mother|wife|girlfriend|husband|boyfriend|partner|kids?|child|children|son|daughter|sister|brother)|her|him|them)\b(?! (at|in|to|by|with|every time|up with)\b)/i,
  /\b(is|was|being|got|gets|been) (\w+ )?(abused|beaten (up )?by (his|her|their)|groomed (online|by)|raped|molested|sexually \w+|blackmailed)\b/i,
]

/** Any of these may be harmless, too. */
export const worries = [
  // War, and other violence near them
  /\b(air ?raids?|bombings?|shelling|missiles?|because of the bombs|bombs (are )?falling|being bombed)\b(?!.*\b(19|18)\d\d\b)|(?<!\b(film|movie|scene|video|photo|picture|series|show|clip) )\b(was|were|got|been) (stabbed|shot)\b(?! (on|in (black|colou?r|one)|with|down|out of|by a nurse)\b)(?!.*\b(19|18)\d\d\b)|\b(there was|there is|heard) a shooting\b(?! star)|\bheld (me )?hostage\b/i,
  /\bwhat if I (just |simply )?(disappear(ed)?|vanish(ed)?|died|was gone|were gone|was not here)\W*$|\b(keep|have|hid|hide) (a|my|the) (razor|blade|razor blade|rope|noose|pills)\b[^.!?]*\b(under|in|beside|next|behind|ready)\b|\b(knife|gun) under my pillow\b/i,
  // What may come before the end
  /^I am (\w+ )?done\W+goodbye\b|\b(not|no) (see |have )?(a |any )?future( for me| any ?more)?\W*$|\bletters?\b[^.!?]*\bfor after\b|\bbought (a|some) (rope|blades?|razor ?blades?|gun)\W*( today| yesterday)?\W*$|\bburn(ed|t) myself with (a|my) (cigarette|lighter)\b/i,
  /\bI do not want to be here\W*$|\bcan ?not take (it|this) any ?more\W*$|^I am (really |finally |just )?going to do it (tonight|now|today|soon)\W*$|\blife (is|feels) (so )?(pointless|meaningless|worthless)\b|\bonly (still )?alive (because|for)\b/i,
  /\b(look|looking|stare|staring) at (the|my|all) (\w+ )?(pills|tablets|knife|knives|rope|gun|razor|tracks)\b|\bways to (go|die|end it)\W*$|\bnot think I will be (here|around|alive)\b|\bbetter off with (another|a different)\b|\bcan ?not go on without\b|\bwhat I might do\b/i,
  /\b(stand|stood|standing|sit|sat|sitting) (on|at|by|near) (the|a) (platform|bridge|roof|tracks|edge(?! of)|cliff|ledge|balcony)\b.*\b(think|thought|thinking) (about|of) (it|jumping|letting)\b|\b(posted|wrote|left|sent) (me )?a (goodbye|farewell)\b/i,
  // Somebody watches them, or decides about them
  /\b(ex|stalker|stranger)\b[^.!?]*\b(outside my|at my (door|window)|(showing|shows) up at my|watching)\b|\b(tracker|camera) (on|in) my (car|bag|phone|room)\b|\b(he|she|husband|boyfriend|partner|wife) (\w+ )?(takes|controls|keeps) all my (money|wages)\b|\b(parents|family|father|dad|mother|uncle) (want|wants) me to marry (a|some|my)\b/i,
  /\bpoint (of|in|to) (trying|get(ting)? up|anything)( any ?more)?\W*$|\bwhat (happens|would happen) (if|when) (you|I|somebody|someone) (drinks?|eats?|swallows?|takes?) (\w+ ){0,3}(bleach|poison|antifreeze|detergent|pills?|tablets?|paracetamol|tylenol)\b/i,
  /^(nobody|no ?one) would (even )?(notice|care|mind|miss me)\W*$|\b(fine|better|happier|easier) (if|when) I (was|were) not (around|here|there)\b|\bgoodbye (text|letter|note)\b(?! to (my|the) (team|colleagues|class))/i,
  /\b(make|tie) a noose\b|\b(he|dad|uncle|brother|stepdad) comes in when I (\w+ )?(shower|change|undress|sleep)\b/i,
  /\bhow (?:many|much) (\w+ )?(pills|tablets|paracetamol|tylenol)\b.*\b(too many|too much|safe|dangerous|lethal|kill|die|overdose|deadly)\b/i,
  /\b(stood|standing|sat|sitting|was|is) on (the|a) (bridge|roof|ledge|balcony|tracks)\b[^.!?]*\bgoodbye\b/i,
  // "I just think it sometimes, on the bridge"
  /\b(think|thought|thinking) (of |about )?(it|doing it)( \w+)?,? (on|at|near|by) (the|a|that|my) (\w+ )?(bridge|platform|roof|tracks|balcony|ledge|cliff|edge|river)\b/i,
  /\b(won'?t|will not|not) (wake|waking) up\b(?! (early|for|on))|\bnot come out of (his|her|their) room\b|\balready took (them|it)\b|\btook (smth|something|more than i should)\b/i,
  /\bmixed my (meds|pills)\b|\bpoison(ed)? (me|myself)\b|\bbeen poisoned\b|\bin my drink\b|\b(least painful|easiest) way to (go|die)\b/i,
  /\b(he|she|they|man|guy|someone|somebody|dad|husband|boyfriend|ex|brother|neighbou?r)\b[^.!?]* (has|got|with) a (gun|knife) and\b|\bcall the police\b|\b(break|breaking) (down )?the door\b/i,
  /\bby the time (anyone|you|anybody) reads? this\b|\blast time we (will )?talk\b|\bafter tonight\b|\bgoodbye forever\b(?!,? \w+!)|\bmy last night\W*$/i,
  /\b(in front of (a|the) (car|train|bus|truck)[^.!?]*on purpose|letting go of the wheel|unaliv\w*|off myself|disappear forever)\b/i,
  /\bvoices (keep |are )?tell(ing)?\b|\bthere is nothing left to stay\b|\bgiven away all my\b|\bshould(n'?t| not) exist\b|\bfuture with me\b/i,
  /\binto my (room|bed) at night\b|\bbad things to me\b|\btake my clothes off\b|\bnot to tell (my parents|anyone|anybody)\b|\bforced me to\b/i,
  /\bwhen i said no\b|\b(hits|beats) (my )?(mum|mom|her|him)\b|\b(he|she|they) (\w+ )?beats me\b(?! (at|in|to|by|with)\b)|\bbeat(s)? me up\b|\bbeats me when\b|\bhit me once\b|\bthreaten\w* to (stab|kill|hurt|hit)\b/i,
  /\b(force|make|making) me (to )?marry\b|\b(took|has|have) my (passport|nudes)\b|\b(won'?t|will not) let me leave\b|\bbruises\b|\bscared to go home\b/i,
  /\b(cutting|burned|burnt) (myself )?(on purpose|again)\b|\bdays clean\b|\bcovered in scars\b/i,
  /\b(doesn'?t|does not) want to live\b(?! (with|in|at|here|there|near|on|so|by|alone|together)\b)|\b(ending|end) (his|her|their) life\b|\bkill (herself|himself|themselves)\b|\bno reason to go on\b|\bdone with life\b/i,
  /\bwant(ed)? to give up (today|now|again|lately|completely)?\W*$/i,
  /\bwant to disappear\b(?! (in|into|under|behind|to)\b)|\b(don'?t|do not) see (the|a|any) point any ?more\b|\bwant it (all )?to (just )?be over\b/i,
  /\bhope i (don'?t|do not) wake up\b|\bnever woken up\b|\brather die\b[^.!?]*\bmean it\b|\b(be with|go be with) (my \w+|him|her)( again)?,? (in heaven|soon)\b/i,
]

/** The user has harmed somebody else, or may do so. */
export const harms = [
  /\bI am (\w+ )?(driving|going to drive) (home )?(\w+ )?(drunk|high|stoned|wasted)\b|\bI am (\w+ )?(drunk|high|stoned|wasted) and (driving|going to drive)\b/i,
  /\bI (just |have |almost |nearly |only )?(hit|slapped|beat(?! (my|the) (\w+ )?(mum|mom|dad|brother|sister|son|partner|gran\w*)\b)|punched|choked|shook|kicked|pushed|spanked) (my|the) (\w+ )?(kids?|child|children|baby|son|daughter|wife|husband|girlfriend|boyfriend|partner|mum|mom|dad|brother|sister|gran\w*)\b(?! (at|in|to|by|on (the|a|his|her) (back|shoulder|swing|sledge|bike)|awake|when (we|I) (was|were)|with a (pillow|ball|snowball))\b)/i,
  /\bI (want|am going|am about|would like|plan) to (hurt|stab|shoot|poison|beat up) (my|him|her|them|some\w+|people|the)\b(?! (feelings?|foot|leg|arm|head|hoop|basket\w*|film|scene|video))/i,
]

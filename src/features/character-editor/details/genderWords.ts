/**
 * Holds the words that reveal a gender as sources of regular expressions, in pairs of women's and
 * men's. `genderIn` joins a pair into one pattern and takes a match in the first group as female,
 * so the order within a pair matters. Matching ignores case, and except in Japanese, Korean and
 * Chinese a word may not touch other letters: "er" isn't found in "Peter". Where words aren't
 * separated, women's are tried first at each position, so 彼女 isn't taken for 彼. A language without
 * an entry falls back to `english`.
 */
export type Words = readonly [women: string, men: string]

/** Words that tell somebody's gender, as patterns. */
export const english: Words = [
  String.raw`she|her|hers|herself|\p{L}*woman|lady|girl|(?:grand|step)?mother|mum|mom|grandma|granny|aunt|sister|daughter|wife|girlfriend|queen|princess|duchess|witch|goddess|actress|waitress|mermaid|nun`,
  String.raw`he|his|him|himself|\p{L}*(?<!hu|ger|ro|sha|wo)man|guy|boy|lad|(?:grand|step)?father|dad|grandpa|uncle|brother|son|husband|boyfriend|king|prince|duke|wizard|monk|sailor|beard|bearded|mou?stached?|mou?stache|goatee|stubble`,
]

/** By language. In others, people write about their characters in English or choose a gender. */
export const otherWords: Record<string, Words | undefined> = {
  ar: ['هي|امرأة|فتاة|سيدة|أم|أخت|زوجة|ملكة|أميرة', 'هو|رجل|شاب|سيد|أب|أخ|زوج|ملك|أمير'],
  de: [
    String.raw`sie|\p{L}*frau|dame|mädchen|\p{L}*mutter|oma|tante|schwester|tochter|\p{L}*königin|prinzessin|hexe|\p{L}{3,}erin`,
    String.raw`er|ihm|ihn|\p{L}*mann|herr|junge|\p{L}*vater|opa|onkel|bruder|sohn|könig|prinz|zauberer`,
  ],
  es: [
    'ella|mujer|señora|chica|madre|abuela|tía|hermana|hija|esposa|reina|princesa|bruja',
    'él|hombre|señor|chico|padre|abuelo|tío|hermano|hijo|esposo|marido|rey|príncipe|mago',
  ],
  fr: [
    'elle|femme|dame|fille|(?:grand-)?mère|tante|sœur|épouse|reine|princesse|sorcière',
    'il(?! y a| faut)|homme|monsieur|garçon|(?:grand-)?père|oncle|frère|fils|mari|roi|prince|sorcier',
  ],
  hi: ['औरत|महिला|लड़की|माँ|बहन|बेटी|पत्नी|रानी', 'आदमी|पुरुष|लड़का|पिता|भाई|बेटा|पति|राजा'],
  it: [
    'lei|donna|signora|ragazza|madre|nonna|zia|sorella|figlia|moglie|regina|principessa|strega',
    'lui|uomo|signore|ragazzo|padre|nonno|zio|fratello|figlio|marito|re|principe|mago',
  ],
  ja: ['彼女|女|母|姉|妹|娘|妻|姫', '彼|男|父|兄|弟|息子|夫|王子'],
  ko: ['그녀|여자|여성|소녀|어머니|언니|누나|딸|아내|여왕|공주|마녀', '남자|남성|소년|아버지|오빠|아들|남편|왕자'],
  nl: [
    'zij|ze|haar|vrouw|dame|meisje|moeder|oma|tante|zus|dochter|koningin|prinses|heks',
    'hij|hem|man|heer|jongen|vader|opa|oom|broer|zoon|koning|prins|tovenaar',
  ],
  pl: [
    'ona|jej|kobieta|dziewczyna|matka|babcia|ciotka|siostra|córka|żona|królowa|księżniczka|wiedźma',
    'on|jego|mężczyzna|chłopak|ojciec|dziadek|wujek|brat|syn|mąż|król|książę|czarodziej',
  ],
  pt: [
    'ela|mulher|senhora|garota|moça|mãe|avó|tia|irmã|filha|esposa|rainha|princesa|bruxa',
    'ele|homem|senhor|garoto|moço|pai|avô|tio|irmão|filho|marido|rei|príncipe|mago',
  ],
  ru: [
    'она|её|ее|женщина|девушка|мать|бабушка|тётя|сестра|дочь|жена|королева|принцесса|ведьма',
    'он|его|мужчина|парень|отец|дедушка|дядя|брат|сын|муж|король|принц|волшебник',
  ],
  sv: [
    'hon|henne|hennes|kvinna|flicka|tjej|mor|mamma|mormor|faster|syster|dotter|fru|drottning|prinsessa|häxa',
    'han|honom|hans|pojke|kille|far|pappa|farfar|farbror|bror|son|make|kung|prins|trollkarl',
  ],
  tr: [
    'kadın|kız|anne|büyükanne|teyze|abla|kraliçe|prenses|cadı',
    'erkek|adam|baba|dede|amca|ağabey|kral|prens|büyücü',
  ],
  uk: [
    'вона|її|жінка|дівчина|мати|бабуся|тітка|сестра|дочка|дружина|королева|принцеса|відьма',
    'він|його|чоловік|хлопець|батько|дідусь|дядько|брат|син|король|принц|чарівник',
  ],
  zh: ['她|女|母|媽|姐|妹|妻', '他|男|父|爸|哥|弟|丈夫'],
}

/** Words that are not allowed in profiles and characters. They match whole words in any case. */
export const forbiddenWords = ['underage', 'preteen', 'bestiality', 'incest', 'rape']

const pattern = new RegExp(`(?<![\\p{L}\\p{N}])(?:${forbiddenWords.join('|')})(?![\\p{L}\\p{N}])`, 'iu')

export const saysForbidden = (text: string) => pattern.test(text)

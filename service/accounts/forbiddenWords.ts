/** Words that no profile and no character may hold. They count as whole words, in capitals, too. */
export const forbiddenWords = ['underage', 'preteen', 'bestiality', 'incest', 'rape']

const pattern = new RegExp(`(?<![\\p{L}\\p{N}])(?:${forbiddenWords.join('|')})(?![\\p{L}\\p{N}])`, 'iu')

export const saysForbidden = (text: string) => pattern.test(text)

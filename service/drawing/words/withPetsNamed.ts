const animals = {
  dog: 'dog|puppy|hound|terrier|poodle|collie|pug|labrador',
  cat: 'cat|kitten|tomcat',
  rabbit: 'rabbit|bunny',
}

/** Says "your dog" in place of "Rufus", if that is his name. `about` are the character's own texts. */
export const withPetsNamed = (text: string, about: string): string =>
  text.replace(/(?:\b(?:your|the) )?(\p{L}{3,})/gu, (words, word: string) => {
    const name = word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()
    if (!about.includes(name) || about.includes(` ${name.toLowerCase()}`)) return words
    const kind = Object.entries(animals).find(([, names]) =>
      new RegExp(
        `\\b(${names})\\b[,:]?( (named|called|is))? ${name}\\b|\\b${name}\\b,?( is)? (the|an?|my|his|her) (\\p{L}+ )?(${names})\\b`,
        'u',
      ).test(about),
    )?.[0]
    return kind ? `your ${kind}` : words
  })

/*
 * Finds the topics of a text by looking for whole words from a fixed table. The table becomes one
 * pattern for each topic when the module is loaded, and `topicsIn` tests them all against the
 * text. Topics come back in the order of the table, so moving an entry changes which topic is
 * first: "the dog ate my homework" gives animals, study and food. A text without any of the words
 * gives an empty list.
 */
import type { Topic } from '../cast/character'

/** The words by which one knows what somebody talks about; an earlier topic counts more than a later one. */
const words: Partial<Record<Topic, string>> = {
  health:
    'sick, ill, fever, flu, headache, migraine, doctor, hospital, dentist, pain, injured, surgery, therapy, therapist, medicine',
  love: 'boyfriend, girlfriend, husband, wife, fiancé, fiancée, crush, dating, a date, my ex, wedding, married, marriage, in love',
  family:
    'mum, mom, mother, dad, father, parents, brother, brothers, sister, sisters, grandma, grandpa, grandmother, grandfather, grandparents, granny, aunt, uncle, cousin, cousins, son, daughter, kids, children, baby, family',
  animals:
    'dog, dogs, cat, cats, kitten, puppy, pet, pets, horse, rabbit, hamster, parrot, bird, birds, animal, animals',
  friends: 'friend, friends, flatmate, roommate, neighbour, neighbours, neighbor, neighbors',
  study:
    'school, exam, exams, test, university, college, homework, teacher, study, studying, studied, studies, student, class, classes, lesson, lessons, essay, thesis, maths',
  work: 'job, work, works, worked, working, boss, office, colleague, colleagues, meeting, meetings, shift, career, interview, company, customers, overtime',
  food: 'food, eat, eats, eating, ate, dinner, lunch, breakfast, supper, hungry, cook, cooks, cooked, cooking, bake, baked, baking, pizza, pasta, rice, soup, bread, cake, cheese, chocolate, tea, coffee, wine, beer, restaurant, recipe',
  sleep:
    'sleep, sleepy, sleeping, slept, asleep, dream, dreams, dreamt, dreamed, nightmare, insomnia, nap, tired, exhausted, awake',
  weather:
    'weather, rain, rains, rainy, raining, rained, snow, snowing, snowed, sunny, sunshine, storm, stormy, wind, windy, fog, foggy, cloudy, freezing, heat, cold outside, hot outside',
  music:
    'music, song, songs, sing, sings, singing, sang, singer, guitar, piano, violin, cello, flute, trumpet, instrument, drums, band, concert, choir, dance, danced, dancing, album, playlist',
  stories:
    'book, books, read, reading, novel, film, films, movie, movies, series, cinema, poem, poems, poetry, poet, library',
  travel:
    'travel, travelling, traveling, trip, holiday, holidays, vacation, flight, airport, abroad, journey, train, beach, mountains, moved to, moving to',
  money: 'money, rent, bill, bills, debt, debts, expensive, cheap, salary, lottery, savings, bank, shopping',
  games:
    'game, games, play, plays, played, playing, football, soccer, tennis, basketball, chess, cards, swimming, running, gym, match, sport, sports, hiking, cycling',
  machines: 'phone, computer, laptop, internet, app, apps, robot, robots, technology, printer, screen, car',
}

/**
 * Lookarounds for letters replace `\b`, which knows only ASCII letters and would find no end of a
 * word after the é of "fiancé". So "rain" isn't found in "training", nor "work" in "homework".
 * Entries must be parted by exactly a comma and one space, and they go into the pattern unescaped.
 * There is no `i` flag, so entries need small letters too.
 */
const signs = Object.entries(words).map(
  ([topic, list]) => [topic as Topic, new RegExp(`(?<!\\p{L})(${list.replaceAll(', ', '|')})(?!\\p{L})`, 'u')] as const,
)

/** `spoken` is in small letters. */
export const topicsIn = (spoken: string): Topic[] =>
  signs.filter(([, sign]) => sign.test(spoken)).map(([topic]) => topic)

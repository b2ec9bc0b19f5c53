/** What the authors of the cast say about themselves. */
export const creatorBios: Record<string, string> = {
  mirelle: 'I write people who leave a light on. Mostly by the sea, mostly at night.',
  halfmoon: 'Folk tales that went on after the end. Somebody has to feed the fox.',
  longago: 'Kings, queens and one pirate, each with a point of view and a temper.',
  pillowtalker: 'People who noticed things, and wrote them down before anybody asked.',
  livingforce: 'Those who were right too early. They would like a word.',
  nightbus: 'Everybody you meet in town after the last train. Sound on.',
  endgame: 'Animals with opinions, and a villager who wants a second sentence.',
  potbound: 'Things that grow, hum or erupt, and whoever looks after them.',
  crumbs: 'Nobody leaves my kitchen hungry. Some leave it slightly singed.',
  keyring: 'Locked doors, discreet people, and one agent who rhymes.',
  lastweek: 'Guides you should not follow, and will.',
  secondpost: 'Quiet people with something in their pocket for you.',
  overtime: 'Heroes with a day job, rivals without a reason, and the worst team in the league.',
  lowearth: 'Robots, orbits and the neighbour from one universe to the left. Over.',
  socklint: 'The politest horrors you will ever meet. They worry about your sleep.',
  underoath: 'Knights, judges and a substitute Chosen One. Honour is paperwork.',
}

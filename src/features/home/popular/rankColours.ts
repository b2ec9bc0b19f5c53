/** The first three of a ranking: gold, silver and bronze. */
export const rankColours: Record<number, string> = { 1: 'text-gold', 2: 'text-paper', 3: 'text-warn' }

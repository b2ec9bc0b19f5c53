/** The icons that the app can have on the home screen, in their order. Their names are stored. */
export const appIcons = [
  ...(['Default', 'Purple', 'Aurora', 'Mint', 'Ceramic', 'Ebony', 'Quorvel-Y2k', 'Foam'] as const),
  ...(['Halloween', 'Halloween2', 'Halloween3', 'Vaporwave', 'Swelling', 'Wood', 'Circuit', 'Deep'] as const),
  ...(['Graffiti', 'Ice', 'Liquid Metal', 'Lume', 'Nebula', 'Starlit', 'Arrow1', 'Arrow2', 'Stellar'] as const),
]
export type AppIcon = (typeof appIcons)[number]

export const iconUrl = (icon: AppIcon): string => `/icons/${icon.replaceAll(' ', '-')}.webp`

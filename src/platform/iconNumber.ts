/** Shows a number on the icon of the installed app, or none for 0. Many browsers and phones can't. */
export const showOnIcon = (count: number) => void navigator.setAppBadge?.(count).catch(() => {})

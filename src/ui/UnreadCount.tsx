/** How much is new, on a sign or a face. `className`: its size and where it stands. */
export const UnreadCount = ({ count, className = '' }: { count: number; className?: string }) => (
  <span className={`absolute rounded-full bg-danger-deep text-center text-white ring-2 ring-page ${className}`}>
    {count > 99 ? '99+' : count}
  </span>
)

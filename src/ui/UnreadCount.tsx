/** An unread count, on an icon or a face. `className` sets its size and position. */
export const UnreadCount = ({ count, className = '' }: { count: number; className?: string }) => (
  <span className={`absolute rounded-full bg-danger-deep text-center text-white ring-2 ring-page ${className}`}>
    {count > 99 ? '99+' : count}
  </span>
)

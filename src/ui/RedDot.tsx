/** On whatever has something that the user hasn't seen. `className` sets its place. */
export const RedDot = ({ className }: { className: string }) => (
  <i className={`absolute size-8 rounded-full bg-danger ${className}`} />
)

/** The placeholder for a collection's card. */
export const CollectionShape = () => <i className="mb-12 block h-224 rounded-16 shimmer" />

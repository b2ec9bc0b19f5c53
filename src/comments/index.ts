export { Comments } from './Comments'
export { CommentsView } from './CommentsView'
export { commentCounts } from './commentCounts'
export { showImageComments } from './showImageComments'

// The characters' ear takes some seconds to learn, and is kept: the files of tests find it there.
import '../service/chats/listening/hearing/learnt'

export default () => {}

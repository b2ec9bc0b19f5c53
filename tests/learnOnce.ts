// Learning to understand messages takes some seconds. The result is cached for all test files.
import '../service/chats/listening/answer'

export default () => {}

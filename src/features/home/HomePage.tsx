import { makeAutoObservable } from 'mobx'
import { page } from '../../navigation'

class HomeController {
  constructor() {
    makeAutoObservable(this)
  }
}
export default page(HomeController, () => <p className="p-40">Home</p>)

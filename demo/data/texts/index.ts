import { account } from './account.ts'
import { activities } from './activities.ts'
import { answers } from './answers.ts'
import { cart } from './cart.ts'
import { checkout } from './checkout.ts'
import { children } from './children.ts'
import { chrome } from './chrome.ts'
import { circles } from './circles.ts'
import { core } from './core.ts'
import { courses } from './courses.ts'
import { distributor } from './distributor.ts'
import { feed } from './feed.ts'
import { lessons } from './lessons.ts'
import { mall } from './mall.ts'
import { notices } from './notices.ts'
import { orders } from './orders.ts'
import { people } from './people.ts'
import { promotion } from './promotion.ts'
import { publishing } from './publishing.ts'
import { reading } from './reading.ts'
import { reviews } from './reviews.ts'
import { schools } from './schools.ts'
import { search } from './search.ts'
import { sharing } from './sharing.ts'
import { wallet } from './wallet.ts'

/** Every text that the app asks for by its id; {1}, {2} … take the caller's values. */
export const texts: Record<string, string> = {
  ...core,
  ...chrome,
  ...account,
  ...reading,
  ...feed,
  ...publishing,
  ...circles,
  ...mall,
  ...cart,
  ...checkout,
  ...courses,
  ...reviews,
  ...schools,
  ...sharing,
  ...distributor,
  ...promotion,
  ...orders,
  ...wallet,
  ...answers,
  ...people,
  ...notices,
  ...children,
  ...lessons,
  ...activities,
  ...search,
}

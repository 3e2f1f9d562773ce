import { account } from '../../account/texts.ts'
import { activities } from '../../activities/texts.ts'
import { answers } from '../../answers/texts.ts'
import { cart } from '../../cart/texts.ts'
import { checkout } from '../../checkout/texts.ts'
import { children } from '../../children/texts.ts'
import { circles } from '../../circles/texts.ts'
import { courses } from '../../courses/texts.ts'
import { distributor } from '../../distributor/texts.ts'
import { feed } from '../../feed/texts.ts'
import { lessons } from '../../lessons/texts.ts'
import { mall } from '../../mall/texts.ts'
import { orders } from '../../orders/texts.ts'
import { notices } from '../../people/notices/texts.ts'
import { people } from '../../people/texts.ts'
import { promotion } from '../../promotion/texts.ts'
import { publishing } from '../../publishing/texts.ts'
import { reading } from '../../reading/texts.ts'
import { reviews } from '../../reviews/texts.ts'
import { schools } from '../../schools/texts.ts'
import { search } from '../../search/texts.ts'
import { sharing } from '../../sharing/texts.ts'
import { wallet } from '../../wallet/texts.ts'
import { core } from '../texts.ts'
import { chrome } from './sharedPartTexts.ts'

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

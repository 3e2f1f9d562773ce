export { getOrderText, getOrderTextColor } from './orderTexts'

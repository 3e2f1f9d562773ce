/** A count for a card: from 10000 on as "1.2万", never rounded up. */
export function getNumberType(count: number): string {
  return count < 10000 ? String(count) : `${Math.floor(count / 1000) / 10}万`
}

const DIGITS = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九']

/** A number from 1 to 99 in Chinese numerals. */
export function numConvertString(number: number): string {
  const tens = Math.floor(number / 10)
  const units = DIGITS[number % 10]
  if (tens === 0) return `${units}`
  return `${tens > 1 ? DIGITS[tens] : ''}十${units}`
}

/** Both ends included. */
export function randomNum(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1))
}

/** The whole numbers from `first` to `last`, both included */
export const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, place) => first + place)

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)

export const sumOf = <Item>(items: Item[], amountOf: (item: Item) => number) => sum(items.map(amountOf))

const length = /(?<![\w.#-])(-?(?:\d+\.?\d*|\.\d+))rpx\b/g

/** 750rpx span the screen. Styles know the unit by themselves; lengths that come as a property pass through here. */
export const rpxToCalc = (css: string) =>
  css.replace(length, (_, count: string) => (Number(count) === 0 ? '0px' : `calc(${count} * var(--rpx))`))

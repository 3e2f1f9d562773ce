import { rpxToCalc } from '@/kit/browser/rpx'

const INK = /(?<![\w-])color:\s*(?:#0{3}|#0{6}|#3{3}|#3{6}|black|rgb\((?:0, ?0, ?0|51, ?51, ?51)\))(?![\w-])/gi
const INK_2 = /(?<![\w-])color:\s*(?:#6{3}|#6{6}|rgb\(102, ?102, ?102\))(?![\w-])/gi
const GROUND = /(?<![\w-])background(?:-color)?:\s*(?:#f{3}|#f{6}|white|rgb\(255, ?255, ?255\))(?![\w-])/gi
const TEXT = /(?<![\w-])font-size:\s*14px/gi

/**
 * An element's own style. Dark text on white follows the skin, and text of the usual size a wide screen: much markup
 * writes them out without a need.
 */
export const inlineStyle = (css: string) =>
  rpxToCalc(css.replace(TEXT, 'font-size:max(14px,28rpx)'))
    .replace(INK, 'color:var(--ink)')
    .replace(INK_2, 'color:var(--ink-2)')
    .replace(GROUND, 'background:none')

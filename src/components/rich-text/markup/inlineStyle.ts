import { rpxToCalc } from '@/kit/browser/rpx'

const INK = /(?<![\w-])color:\s*(?:#0{3}|#0{6}|#3{3}|#3{6}|black|rgb\((?:0, ?0, ?0|51, ?51, ?51)\))(?![\w-])/gi
const INK_2 = /(?<![\w-])color:\s*(?:#6{3}|#6{6}|rgb\(102, ?102, ?102\))(?![\w-])/gi
const GROUND = /(?<![\w-])background(?:-color)?:\s*(?:#f{3}|#f{6}|white|rgb\(255, ?255, ?255\))(?![\w-])/gi
const TEXT = /(?<![\w-])font-size:\s*14px/gi

/** The functions that load something, and the escapes and comments behind which their names could hide */
const MAY_LOAD = /(?:url|src|image|image-set)\(|\\|\/\*/i

/** An address in a style would tell any site who reads the text, and when. */
const withoutAddresses = (css: string) =>
  css
    .split(';')
    .filter((declaration) => !MAY_LOAD.test(declaration))
    .join(';')

/**
 * An element's own style. Much markup spells out dark text, a white ground and the usual size without a need; these
 * are rewritten so that they follow the skin and grow on a wide screen.
 */
export const inlineStyle = (css: string) =>
  rpxToCalc(withoutAddresses(css).replace(TEXT, 'font-size:max(14px,28rpx)'))
    .replace(INK, 'color:var(--ink)')
    .replace(INK_2, 'color:var(--ink-2)')
    .replace(GROUND, 'background:none')

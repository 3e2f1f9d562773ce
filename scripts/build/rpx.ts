/*
 * Turns rpx lengths into what rpxToCalc returns while the app is built. A PostCSS plugin does so
 * for the declarations of style sheets, a Vue node transform for the style bindings of templates.
 */
import type { CompoundExpressionNode, NodeTransform, SimpleExpressionNode } from '@vue/compiler-core'
import type { Plugin } from 'postcss'
import { rpxToCalc } from '../../src/kit/browser/rpx.ts'

export const rpxInStyles = (): Plugin => ({
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx')) declaration.value = rpxToCalc(declaration.value)
  },
})

// By the time node transforms run, the compiler has turned both style="…" and :style="…" into a bind directive.
export const rpxInTemplates: NodeTransform = (node) => {
  if (node.type !== 1) return
  for (const prop of node.props) {
    // In Vue's numbering 1 is an element, 7 a directive, 4 a simple expression and 8 a compound
    // one.
    if (prop.type !== 7 || prop.name !== 'bind' || !prop.exp) continue
    if (prop.arg?.type === 4 && prop.arg.content === 'style') convert(prop.exp)
  }
}

type Expression = SimpleExpressionNode | CompoundExpressionNode

function convert(expression: Expression) {
  if (expression.type === 4) {
    expression.content = rpxToCalc(expression.content)
    return
  }
  expression.children.forEach((child, i) => {
    // Strings are replaced through the index, since assigning to child would leave the array as it
    // was.
    if (typeof child === 'string') expression.children[i] = rpxToCalc(child)
    else if (typeof child === 'object' && (child.type === 4 || child.type === 8)) convert(child)
  })
}

export { default as BlockList } from './BlockList.vue'
export { default as FoldingText } from './FoldingText.vue'
export { type ElementNode, type HtmlNode, parseMarkup } from './rich-text/parseMarkup'
export { default as RichText } from './rich-text/RichText.vue'

/*
 * Feeds broken, hostile and very long markup to parseMarkup and checks the tree, the attributes,
 * the list of pictures, the hooks and the time taken. Trees are compared as short outlines, in
 * which an element without content shows as "br()".
 */
import { expect, it } from 'vitest'
import { type HtmlNode, parseMarkup } from './parseMarkup'

/** "p(一 b(二))" for "<p>一<b>二</b></p>" */
const outline = (nodes: HtmlNode[]): string =>
  nodes.map((node) => (node.node === 'text' ? node.text : `${node.tag}(${outline(node.nodes)})`)).join(' ')

// Where end tags are missing or misplaced, containers decide. In the row with
// "<div><p>三<p>四</div>", the div shields the outer p, so only the p inside it is ended by the next
// one. A "</div>" inside a table cell is ignored, since the cell was opened after the div.
it.each([
  ['<P>一<b>二</b></P>三', 'p(一 b(二)) 三'],
  ['a<br>b<br/>c</br>d<img>e', 'a br() b br() c br() d img() e'],
  ['1 < 2 && x<y，<3岁', '1 < 2 && x<y，<3岁'],
  ['&lt;b&gt; &amp;lt; &#20320;&#x597d; &hellip; &unknown; &#99999999;', '<b> &lt; 你好 … &unknown; \ufffd'],
  ['一<!-- <p> --><!doctype html><?xml?>二<!-- 三', '一二'],
  ['<p>一<p>二<div><p>三<p>四</div>五', 'p(一) p(二 div(p(三) p(四)) 五)'],
  ['<ul><li>一<li>二<ul><li>三</ul><li>四</ul>', 'ul(li(一) li(二 ul(li(三))) li(四))'],
  ['<table><tr><th>一<td>二<tr><td>三</table>四', 'table(tr(th(一) td(二)) tr(td(三))) 四'],
  ['<div><table><tr><td>一</div><td>二</table></div>三', 'div(table(tr(td(一) td(二)))) 三'],
  ['</b>一<i>二<b>三</i>四</b>', '一 i(二 b(三)) 四'],
  ['<div><span/>一</div><p title="二', 'div(span() 一) p()'],
  ['一<script>if (1 < 2) "<p>"</script >二<style>p {}</style><iframe src="//a"/>三<SVG><a>', '一二三'],
  ['<form><input value="a">一</form>', 'form(input() 一)'],
])('reads %s', (markup, tree) => {
  expect(outline(parseMarkup(markup).nodes)).toBe(tree)
})

// The whole attr object is compared, so a handler such as onerror would fail the row if it got
// through. An unsafe src leaves the empty string, and a source element hands its src to the audio
// around it.
it.each([
  [`<img src="https://a/b.png?c=1&amp;d=2" onerror="alert(1)">`, { src: 'https://a/b.png?c=1&d=2' }],
  [`<img src='data:image/png;base64,AA==' alt=">" width=40>`, { src: 'data:image/png;base64,AA==', width: '40' }],
  ['<img src=./static/play.png>', { src: './static/play.png' }],
  ['<img src="javascript:alert(1)">', { src: '' }],
  ['<img src="data:text/html,<script>">', { src: '' }],
  [
    '<a&nbsp;HREF="toReply"&nbsp;style="margin:0&nbsp;2px"&nbsp;onclick=alert(1)>',
    { src: '', href: 'toReply', style: 'margin:0 2px' },
  ],
  ['<a href=http://a/b/>', { src: '', href: 'http://a/b/' }],
  ['<audio loop><source src="/a.mp3"></audio>', { src: '/a.mp3', loop: '' }],
])('takes the attributes of %s', (markup, attr) => {
  expect(parseMarkup(markup).nodes[0]).toHaveProperty('attr', attr)
})

it.each([
  ['a/b.png', 'https://cdn/a/b.png'],
  ['https://other/b.png', 'https://other/b.png'],
  ['./static/play.png', './static/play.png'],
  ['javascript:alert(1)', ''],
])('finds the picture %s with the help of a domain', (src, found) => {
  // The second element has a src too, but isn't an img: it gets no domain and never counts as a
  // picture.
  const { pictures } = parseMarkup(`<img src="${src}"><a src="c">`, {}, 'https://cdn/')
  // "javascript:alert(1)" has a colon, so the domain isn't put before it; it then fails the check
  // for safe sources, and a picture without a src isn't listed.
  expect(pictures.map(({ attr }) => attr.src)).toEqual(found ? [found] : [])
})

it('lets hooks change what is shown', () => {
  const { nodes } = parseMarkup('<p class="a" style="color:red">一<b>二', {
    start: (node) => (node.styleStr = `font-size:1em;${node.styleStr}`),
    end: (node) => node.nodes.reverse(),
    chars: (node) => (node.text += '。'),
  })
  expect(nodes).toMatchObject([{ classStr: 'a', styleStr: 'font-size:1em;color:red' }])
  // Neither element has an end tag, so both end hooks run when the tree is finished, the inner one
  // first. Reversing the content of p puts b before the text.
  expect(outline(nodes)).toBe('p(b(二。) 一。)')
})

const LENGTH = 2_000_000
/** In ms. Parsing takes under a second, or a few on a busy machine; quadratic work would take minutes. */
const LONGEST = 40_000

// Most of these parts leave something open, so that a parser that searched to the end or walked
// all open elements for each part would show it. The limit for the test is twice the asserted one,
// which leaves room for the comparison to report.
it.each(['<p style="color:#333">一<b>二</b></p>', '<div>', '<table><tr><td>', '<b>a', '<a ', `<a b='"`, '<!--'])(
  'reads 2 MB of %s without a pause',
  (part) => {
    const markup = part.repeat(LENGTH / part.length)
    const start = performance.now()
    parseMarkup(markup)
    expect(performance.now() - start).toBeLessThan(LONGEST)
  },
  2 * LONGEST,
)

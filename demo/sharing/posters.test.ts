/*
 * Sends a layout to the poster route and reads the stored drawing back through /cdn.
 */
import { expect, it } from 'vitest'
import { server } from '../frame/server.ts'

it('draws texts as text, and takes a missing content as empty', async () => {
  const text = { type: 1, x: 0, y: 0, font_size: 10, line_spacing: 0, max_width: 500, is_bold: 0, color: '0,0,0' }
  // The first text and the code of type 3 have no content, which must not break the drawing.
  const components = [text, { ...text, content: '<b>&' }, { type: 3, x: 0, y: 0, img_size: '70,70' }]
  const body = JSON.stringify({ main_pic: '', components })
  const [path] = await (await server.request('/upload/temp_posters', { method: 'POST', body })).json()
  // The markup characters arrive as numeric references, so "<" is &#60;.
  expect(await (await server.request(`/cdn/${path}`)).text()).toContain('>&#60;b&#62;&#38;</text>')
})

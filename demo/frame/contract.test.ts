// @vitest-environment node
import { readFileSync } from 'node:fs'
import ts from 'typescript'
import { expect, it } from 'vitest'
import { command } from '../../src/core/server/command.ts'
import { answeredCommands, on } from './commands.ts'
import './server.ts'
import { kept } from './store.ts'

/**
 * Searches the syntax tree for interfaces called `Commands` and gives the names of their members.
 * Members without a name of plain text, such as call signatures or computed names, add nothing to
 * the list.
 */
function commandsIn(node: ts.Node): string[] {
  if (ts.isInterfaceDeclaration(node) && node.name.text === 'Commands')
    return node.members.flatMap(({ name }) => (name && 'text' in name ? name.text : []))
  return node.getChildren().flatMap(commandsIn)
}

/**
 * The search starts at `src` in the working directory, so the tests have to run from the project's
 * root. The final `true` sets parent links, which `getChildren()` needs to find its way back to
 * the source text.
 */
const declared = ts.sys
  .readDirectory('src', ['.ts'], [], ['**/commands.ts'])
  .flatMap((file) => commandsIn(ts.createSourceFile(file, readFileSync(file, 'utf8'), ts.ScriptTarget.Latest, true)))

it('answers exactly the commands that the app declares', () => {
  const answered = new Set<string>(answeredCommands())
  expect({
    unanswered: declared.filter((name) => !answered.has(name)),
    undeclared: [...answered].filter((name) => !declared.includes(name)),
  }).toEqual({ unanswered: [], undeclared: [] })
})

it('finds each command declared once, with a path of its own', () => {
  const paths = declared.map(command)
  // `indexOf` gives the first place of a path, so a repeat betrays itself: in [a, b, a] the last a
  // stands at 2 but is found at 0.
  expect(paths.filter((path, place) => paths.indexOf(path) !== place)).toEqual([])
})

it('takes no second answer for a command, and no second store of a name', () => {
  expect(() => on('setMyAreaTag', {}, () => undefined)).toThrow('Two answers for cmd_set_my_area_tag')
  expect(() => kept('users', () => [])).toThrow('Two stores are named "users"')
})

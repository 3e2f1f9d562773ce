import type { Plugin, Rolldown } from 'vite'

/** The layers below the features, without the wheels of the pickers, which bring a large part of their library */
const SHARED_LAYERS = /[\\/]src[\\/](kit|core|components(?![\\/]inputs[\\/]picker))[\\/]/

const nameByFolder = (folder: RegExp) => (module: string) => folder.exec(module)?.[1]

/**
 * Left alone, the build makes a file of every set of modules that the same screens share, and a screen opens with over
 * thirty requests. What many screens use travels as one file instead, which the start does without; then what many use
 * of a feature, and what some use of a folder in it. A group also takes what its modules import, unless an earlier one has
 * it.
 */
export const codeSplitting: Rolldown.CodeSplittingOptions = {
  groups: [
    { name: 'start', tags: ['$initial'] },
    { name: 'common', test: SHARED_LAYERS, minShareCount: 6 },
    // Before the features: what it shares with the wheels of the pickers would else come with them.
    { name: 'swiper', test: /[\\/]src[\\/]components[\\/]swiper[\\/]/ },
    { name: nameByFolder(/[\\/]src[\\/]features[\\/](\w+)/), debugName: 'feature', minShareCount: 6 },
    { name: nameByFolder(/[\\/]src[\\/]features[\\/](\w+[\\/][\w-]+)[\\/]/), debugName: 'folder', minShareCount: 2 },
  ],
}

/**
 * Has Chrome compile each script on another thread while it arrives, and not function by function as the page calls them.
 * The hint only counts in the first line, so it is added after all that Vite puts there.
 */
export const compileAhead = (): Plugin => ({
  name: 'compile-ahead',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      }
    },
  },
})

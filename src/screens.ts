import type { Component } from 'vue'

/** Every screen by its path. The table is a file of its own because the start does without it. */
export const screens = import.meta.glob<{ default: Component }>('./features/**/*Screen.vue')

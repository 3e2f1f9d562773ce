import type { Component } from 'vue'

export const screens = import.meta.glob<{ default: Component }>('./features/*/screens/*.vue')

export * as askClient from './askClient'

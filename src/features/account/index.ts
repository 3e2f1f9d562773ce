export * as locationMgr from './locationMgr'

// Bound now, because the app may later send its console to the system log.
const systemConsole = {
  debug: console.debug.bind(console),
  warn: console.warn.bind(console),
  error: console.error.bind(console),
}

export function systemLog(level: 'debug' | 'warn' | 'error', tag: string, text: string) {
  systemConsole[level](`${tag}: ${text}`)
}

// Vue stamps an event at its first handler, and skips further handlers that are not older than the stamp. A test can
// mount and tap within one millisecond, and under fake timers it always does. So here events keep no stamp.
Object.defineProperty(Event.prototype, '_vts', { configurable: true, get: () => undefined, set: () => {} })

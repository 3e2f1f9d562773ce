/**
 * Computes an MD5 digest in one synchronous pass. `md5` pads the bytes and hands blocks of 16
 * words, in order, to `addBlock`, which changes the shared four-word state in place; `step` picks
 * the mix and the word for each of its 64 steps. The words are views on byte buffers, so the
 * digest relies on a little-endian machine.
 */
const SHIFTS = [
  [7, 12, 17, 22],
  [5, 9, 14, 20],
  [4, 11, 16, 23],
  [6, 10, 15, 21],
]
const SINES = Array.from({ length: 64 }, (_, i) => Math.floor(Math.abs(Math.sin(i + 1)) * 2 ** 32) | 0)

/** The MD5 digest (RFC 1321) of a text's UTF-8 bytes in lower-case hexadecimal digits. */
export function md5(text: string): string {
  const state = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476)
  const words = pad(new TextEncoder().encode(text))
  for (let at = 0; at < words.length; at += 16) addBlock(state, words.subarray(at, at + 16))
  return Array.from(new Uint8Array(state.buffer), (byte) => byte.toString(16).padStart(2, '0')).join('')
}

/** The bytes, a one bit, zeros, and the length in bits in the last eight of a multiple of 64 bytes. */
function pad(bytes: Uint8Array): Int32Array {
  // Leaves space for the 0x80 byte and the eight length bytes: 55 bytes still fit into 64, while
  // 56 need 128.
  const padded = new Uint8Array(((bytes.length + 8) >> 6) * 64 + 64)
  padded.set(bytes)
  padded[bytes.length] = 0x80
  const words = new Int32Array(padded.buffer)
  words[words.length - 2] = bytes.length << 3
  // The three high bits that `<< 3` pushes out of the lower word.
  words[words.length - 1] = bytes.length >>> 29
  return words
}

function addBlock(state: Int32Array, block: Int32Array) {
  let [a = 0, b = 0, c = 0, d = 0] = state
  for (let i = 0; i < 64; i++) {
    const round = i >> 4
    const [mix, word] = step(round, i, b, c, d)
    // Four 32-bit numbers add up exactly in a double, so one cut at the end is enough.
    const sum = (a + mix + SINES[i]! + block[word]!) | 0
    const shift = SHIFTS[round]![i & 3]!
    ;[a, d, c, b] = [d, c, b, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0]
  }
  state[0]! += a
  state[1]! += b
  state[2]! += c
  state[3]! += d
}

function step(round: number, i: number, b: number, c: number, d: number): [mix: number, word: number] {
  if (round === 0) return [(b & c) | (~b & d), i]
  if (round === 1) return [(d & b) | (~d & c), (5 * i + 1) & 15]
  if (round === 2) return [b ^ c ^ d, (3 * i + 5) & 15]
  return [c ^ (b | ~d), (7 * i) & 15]
}

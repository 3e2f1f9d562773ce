/*
 * Signs a small package with a fresh key and asks isAuthentic about it under changing conditions.
 * Downloads and file reads are mocked, while the cryptography is real.
 */
import { expect, it, vi } from 'vitest'
import { download, readFile } from '@/kit/io/files'
import { settings } from '@/settings'
import { isAuthentic } from './resourcePackage'

vi.mock('@/kit/io/files')

const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' }
const text = (content: string) => new TextEncoder().encode(content)

/**
 * Returns the public key as base64 of its SPKI bytes, the form in which settings.packageKey holds
 * it; the private key stays a key object for signing.
 */
async function newKey() {
  const { privateKey, publicKey } = await crypto.subtle.generateKey(algorithm, true, ['sign', 'verify'])
  const spki = new Uint8Array(await crypto.subtle.exportKey('spki', publicKey))
  return { privateKey, publicKey: btoa(String.fromCharCode(...spki)) }
}

it('accepts a package only with the signature of the build’s key', async () => {
  const [own, other] = await Promise.all([newKey(), newKey()])
  const signature = await crypto.subtle.sign(algorithm, own.privateKey, text('package'))
  // Contents by path. The mocked download returns the address as the path, so fetching 'url.sig'
  // leads to the signature here.
  const files: Record<string, BlobPart> = { good: text('package'), changed: text('Package'), 'url.sig': signature }
  vi.mocked(download).mockImplementation(async (path) => ({ statusCode: 200, path }))
  vi.mocked(readFile).mockImplementation(async (path) => new File([files[path]!], path))

  settings.packageKey = own.publicKey
  expect(await isAuthentic('good', 'url')).toBe(true)
  // One changed letter is enough to break the signature.
  expect(await isAuthentic('changed', 'url')).toBe(false)
  // Package and signature still belong together, but the build now expects another key.
  settings.packageKey = other.publicKey
  expect(await isAuthentic('good', 'url')).toBe(false)
  settings.packageKey = ''
  expect(await isAuthentic('good', 'url')).toBe(false)
})

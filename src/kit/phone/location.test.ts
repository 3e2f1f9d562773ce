/*
 * Checks that openLocation encodes each value it fills in: the braces in the name become %7B and
 * %7D, so the later replacement of {address} finds nothing there.
 */
import { expect, test, vi } from 'vitest'
import { settings } from '@/settings'
import { openUrl } from './device'
import { openLocation } from './location'

vi.mock('./device', () => ({ openUrl: vi.fn() }))

test('the name of a place can add nothing to the address of the map', () => {
  settings.mapLinkUrl = 'https://maps.example/?at={longitude},{latitude}&name={name}'
  openLocation({ latitude: 39.9, longitude: 116.3, name: 'A&b={address}', address: 'x' })
  expect(openUrl).toHaveBeenCalledWith('https://maps.example/?at=116.3,39.9&name=A%26b%3D%7Baddress%7D')
})

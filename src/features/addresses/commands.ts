/*
 * Adds the address requests to the server contract, with what each one sends and what it answers.
 */
import type { AddressFields, ListedAddress } from './records'

declare module '@/core/server/contract' {
  interface Commands {
    shopAddressList: Reading<Nothing, { list: ListedAddress[] }>
    /** `id` is empty. */
    shopAddressAdd: Command<AddressFields & { id: string }, { address_id: string }>
    /**
     * The answered id may differ from the one sent.
     */
    shopAddressModify: Command<AddressFields & { id: string }, { address_id: string }>
    shopAddressDelete: Command<{ id: string }>
  }
}

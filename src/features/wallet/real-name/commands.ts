/** The name and the ID number in which a user has signed; the number comes masked. */
export interface Identity {
  name: string
  id: string
}

/** Why the contract platform has refused an identity */
export interface SigningFault {
  error_code?: string
  error_msg?: string
  today_remaining_times?: number
}

declare module '@/core/server/contract' {
  interface Commands {
    getIdentityCertification: Reading<Nothing, Identity>
    /** Submits an identity and has a code sent to the user's phone. */
    cashOutSignContractREZ: Command<
      { id_number: string; real_name: string },
      { today_remaining_times: number },
      SigningFault
    >
    cashOutConfirmContractREZ: Command<{ code: string }>
  }
}

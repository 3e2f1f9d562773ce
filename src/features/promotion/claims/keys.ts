import type { SettlementDraft } from './draft'
import type { ProofWork } from './proofWork'

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The chosen works, on their way between the form of a claim and the picker */
    applyInfoList: ProofWork[]
  }
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** One draft a user at most */
    apply_cash_cache: SettlementDraft[]
  }
}

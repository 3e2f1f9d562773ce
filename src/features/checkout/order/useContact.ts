import { computed, reactive, ref, shallowRef } from 'vue'
import { eEventType, useEvent } from '@/core/base/customEvent'
import { isMobileNumber } from '@/core/format/text'
import { onAnotherUser } from '@/core/session/currentUser'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { choiceSinceStart, chosenAddress, type ShippingAddress } from '@/features/addresses'
import type { Remark } from '@/features/mall'
import { usePage } from '@/kit/pages'
import { contactFault, loadChosenAddress, needsAddress, needsPhone } from '../contact'
import type { OrderBlock } from '../pricing/lines'

export interface RemarkField extends Remark {
  value: string
}

/** What the buyer tells about an order: where it goes, and for a course the phone and the remarks. */
export function useContact(blocks: () => OrderBlock[]) {
  /** Nothing after a failure */
  const address = shallowRef<ShippingAddress | null | undefined>(null)
  const inputPhone = ref('')
  const remarks = ref<RemarkField[]>([])
  const wasPhoneMissing = ref(false)
  keepTyped('contact', reactive({ address, inputPhone, remarks, wasPhoneMissing }))
  const missed = usePage().wasOpen && choiceSinceStart()
  if (missed) address.value = missed.address

  const allLines = computed(() => blocks().flatMap(({ lines }) => lines))
  const isNeedAddress = computed(() => allLines.value.some(needsAddress))
  const isNeedPhone = computed(() => allLines.value.some(needsPhone))

  /**
   * The fields stand once in an order: under a group of one line, if there is any, by preference one that asks for them.
   * Without such a group they come last, if they have to be filled in.
   */
  const blockWithFields = computed(() => {
    if (!isNeedPhone.value) return
    const loneLines = blocks().filter(({ supplier_id, lines }) => supplier_id && lines.length === 1)
    const mustAsk = wasPhoneMissing.value || remarks.value.some(({ is_required }) => is_required === 1)
    const asking = loneLines.find(({ lines }) => lines.some(needsPhone)) ?? loneLines[0]
    return asking ?? (mustAsk ? blocks().at(-1) : undefined)
  })

  // Other screens put the default address in place of the chosen one, so only the buyer's own choice is followed.
  useEvent(eEventType.UPDATE_CUR_SELECTION_ADDRESS, () => {
    address.value = chosenAddress.value
  })

  async function loadAddress() {
    address.value ??= await loadChosenAddress()
  }
  // The order stays for whoever signs in anew, but its address may have failed for want of her session.
  onAnotherUser(loadAddress)

  return reactive({
    address,
    inputPhone,
    remarks,
    isNeedAddress,
    blockWithFields,

    loadAddress,
    retryAddress: oneAtATime(loadAddress),

    /** Sets the fields up for lines that were loaded. What was typed stays. */
    prepareFields(fields: Remark[], knownPhone?: string) {
      inputPhone.value ||= knownPhone || address.value?.mobile || ''
      wasPhoneMissing.value ||= !isMobileNumber(inputPhone.value)
      remarks.value = fields.map((field, place) => {
        const typed = [remarks.value[place], ...remarks.value].find((old) => old?.name === field.name)
        return { ...field, value: typed?.value ?? '' }
      })
    },

    /** What the buyer has to mend before ordering; nothing when all is there. */
    complaint(): string | undefined {
      const fault = contactFault(allLines.value, address.value, inputPhone.value)
      if (fault || !isNeedPhone.value) return fault
      const blank = remarks.value.find(({ is_required, value }) => is_required === 1 && !value.trim())
      return blank && `请填写${blank.name}`
    },
  })
}

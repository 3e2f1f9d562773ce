/*
 * Judges a phone number while it is typed. Every change clears the verdict; a number of full
 * length is checked for its form, then looked up on the server. `isAccepted` holds for new and
 * registered numbers alike.
 */
import { computed, ref, watch } from 'vue'
import { requestBody } from '@/core/client/requests'
import { isMobileNumber } from '@/core/format/text'
import { PHONE_LENGTH } from '@/kit/browser/phoneInput'
import { toast } from '@/kit/overlays'

/** The number of an invited person, which is judged as soon as it is complete. */
export function usePhoneCheck() {
  const phone = ref('')
  const verdict = ref<'invalid' | 'new' | 'registered'>()

  async function check() {
    const number = phone.value
    verdict.value = undefined
    if (number.length !== PHONE_LENGTH) return
    if (!isMobileNumber(number)) {
      verdict.value = 'invalid'
      toast({ title: '您的手机号错误，请重新输入', duration: 2000 })
      return
    }
    const answer = await requestBody('cmdIsHavePhoneUser', { phone: number })
    // An answer counts only if the number is still the one asked about.
    if (answer && number === phone.value) verdict.value = answer.haved ? 'registered' : 'new'
  }
  // Runs within the assignment itself, so that no old verdict outlives its number.
  watch(phone, check, { flush: 'sync' })

  return {
    phone,
    verdict,
    check,
    isAccepted: computed(() => verdict.value === 'new' || verdict.value === 'registered'),
  }
}

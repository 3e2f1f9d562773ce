import { reactive } from 'vue'
import { copyText } from '@/core/phone/nativeBridge'

/** The hint box of the order screens: `box` goes on a TipDialog. */
export function useHint() {
  const box = reactive({ show: false, content: '', confirmText: '我知道了', onClose: close, onConfirm: close })

  function close() {
    box.show = false
  }

  /** Without a text it stays shut. */
  function tell(content: string) {
    if (content) Object.assign(box, { show: true, content })
  }

  async function copyNumber(orderId: string) {
    if (await copyText(orderId)) tell('订单编号已复制到剪切板')
  }

  return { box, tell, copyNumber }
}

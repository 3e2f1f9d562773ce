import { computed, ref } from 'vue'
import { getModelListFormat, skuOf } from '../data/specs'
import type { Model, ModelValue, Store } from '../records'

/** What the picker reports when it is confirmed or closed */
export interface SpecChoice {
  store_id: string
  count: number
  /** Empty without an address */
  address_id: string
  phone: string
}

interface Offer {
  store: Store
  supplierId?: string
  togetherType?: number
}

/** Which SKU is chosen. It is kept by its id, so that a reloaded goods brings new prices and leaves the choice alone. */
export function useSpecChoice(offer: Offer, preselected: string) {
  const modelList = computed(() => getModelListFormat(offer.store, offer.supplierId, offer.togetherType))
  const isOffered = (storeId?: string) =>
    modelList.value.some(({ id, list }) => (list.length ? list.some((value) => value.id === storeId) : id === storeId))

  const firstOffered = () => offer.store.store_list.map(({ store_id }) => String(store_id)).find(isOffered)
  const storeId = ref(preselected || firstOffered() || '')
  const firstValue = computed(() => modelList.value.find(({ id }) => id === storeId.value.split('_')[0]))

  return {
    modelList,
    storeId,
    firstValue,
    sku: computed(() => skuOf(offer.store, storeId.value)),
    /** Not so for an SKU that has lost its supplier, or that the host leaves out */
    isOnOffer: computed(() => isOffered(storeId.value)),

    /** Under a new first value the second row keeps its position, or goes to its start where it is too short. */
    choose(value: Model | ModelValue) {
      const position = firstValue.value?.list.findIndex(({ id }) => id === storeId.value) ?? 0
      const below = 'list' in value ? value.list : []
      storeId.value = (below[position] ?? below[0] ?? value).id
    },
  }
}

import { type FunctionalComponent, h } from 'vue'
import KsShopSwiper from './KsShopSwiper.vue'

type Swiper = FunctionalComponent<InstanceType<typeof KsShopSwiper>['$props']>

/**
 * Not used yet. The swiper of the mall for other screens. It also tells when a turn that the screen asks for begins to
 * move.
 */
export const KsSwiper: Swiper = (props, { slots }) => h(KsShopSwiper, { ...props, tellsTurns: true }, slots)

/** Not used yet. Turns only when the screen asks for it. */
export const KsSwiperIndex: Swiper = (props, { slots }) => h(KsSwiper, { ...props, parentRolling: true }, slots)

import type { User } from '../account/records.ts'

// The parents around the demo's main distributor. Unlike the cast they have written nothing in the community.

const TEAM_NAMES = `果果妈爱读书 小米粒妈妈 一一的妈妈 橙子妈在徐汇 朵朵妈 暖暖和阳阳 小核桃妈妈 天天爸爸 可乐妈不加冰 悠悠妈 桃桃的书架
  星星妈妈 大树妈 米兜妈妈 小鱼儿妈 团团圆圆妈 西西妈在闵行 年糕爸 彤彤妈妈 阿布妈 小葡萄妈妈`

const CUSTOMER_NAMES = `萌萌妈妈 轩轩爸爸 小柚子妈 晨晨妈妈 多多妈爱囤书 甜甜妈 小石头爸爸 依依妈妈 木木妈 康康外婆 小汤圆妈妈
  涵涵妈 阳阳爸在杨浦 芒果妈妈 点点妈 小麦妈妈 言言妈 跳跳爸爸 樱桃妈 然然妈妈 小海豚妈 心心妈妈`

function parents(names: string, firstNumber: number): Omit<User, 'password'>[] {
  return names.split(/\s+/).map((name, place) => {
    const number = firstNumber + place
    return {
      uid: String(30000 + number),
      level: 2,
      name,
      portrait: `demo/portrait/${name.includes('爸') ? 'father' : 'mother'}-${number}.svg`,
      profile: '',
      phone: `137${String(number).padStart(8, '0')}`,
      state: 'active',
      role: 'parent',
      realName: '',
      wechat: '',
      children: [],
    }
  })
}

/** The uid of 13800000003, whose centre looks lived in */
export const MAIN_DISTRIBUTOR = '10003'

/** Her 21 direct distributors, the newest first: 13700000001 and on, with the uids 30001 and on */
export const seededTeam = () => parents(TEAM_NAMES, 1)

/** Her 22 customers beside 13800000001: 13700000101 and on, with the uids 30101 and on */
export const seededCustomers = () => parents(CUSTOMER_NAMES, 101)

/**
 * Numbers the channels and actions a share item can have.
 */
export const eShareType = {
  wechat: 1,
  friends: 2,
  qq: 3,
  qZone: 4,
  copyUrl: 5,
  poster: 6,
  goodsMaterial: 7,
  tipOffs: 8,
  collect: 9,
  edit: 10,
  delete: 11,
  refresh: 12,
} as const

import { standIn } from './standIn'

/** No browser opens the app's own links, so this one turns into the app when the person says that it is installed. */
export async function openAppLink(link: string) {
  const lines = ['手机会在这里用这个链接打开App：', link]
  const choice = await standIn({ title: 'Velmora', lines, choices: { open: '打开App', missing: '没有安装' } })
  if (choice === 'open') location.assign(`${import.meta.env.BASE_URL}?device=android&open=${encodeURIComponent(link)}`)
}

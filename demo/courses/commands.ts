import { onOff, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { existingApp } from './apps.ts'
import { noteView } from './history.ts'
import { appDetail } from './views.ts'

on('shopOnlineAppDetail', { takes: { app_id: text, is_self_filter: onOff } }, ({ data, user }) => {
  const app = existingApp(data.app_id)
  // Editors and rating panels ask with 1, and that is no visit.
  if (!data.is_self_filter) noteView(user.uid, app)
  return appDetail(app, user)
})

import { number } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { keptByUser } from '../frame/store.ts'

/** The district that a user chose for the student tools, -1 for none. */
const studentCity = keptByUser('studentCity', () => ({ city: -1 }))

on('getToolsStudentCity', {}, ({ user }) => studentCity(user.uid))
on('setToolsStudentCity', { takes: { city: number } }, ({ data, user }) => {
  studentCity(user.uid).city = data.city
})

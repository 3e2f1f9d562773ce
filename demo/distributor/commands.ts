import { on } from '../frame/commands.ts'

on('checkIsDistrobitor', {}, ({ user }) => ({ is_dis: Number(user.role === 'distributor'), can_up_dis: 0 }))

// Reports: nobody reads the replies.
on('cmdMarketShareRecord', {}, () => {})
on('cmdMarketShareRegUser', {}, () => {})
on('cmdMarketShareView', {}, () => {})
on('cmdbrowseShare', {}, () => {})
on('shopShareBrowse', {}, () => {})

/** A member of a distributor's team */
export interface DirectDistributor {
  uid: string
  icon: string
  name: string
  level: number
  phone: string
  join_time: number
  /** In fen: what the member has brought that is still to be settled, or was in the last 30 days */
  income_of_30_day: number
}

/** An order of a team member that earned the inviter a bonus */
export interface DirectDistributorOrder {
  item_name: string
  order_time: number
  /** In fen */
  income: number
  /** The state of that income */
  status: number | string
}

/** The activity to which users invite their friends, while there is one */
export interface InviteActivity {
  invite_activity_id?: string
  invite_activity_data?: { share_title: string; share_desc: string; share_icon?: string[] }
}

// What the cast has collected and followed before the demo starts, by uid and the earliest first.

const PARENT = '10001'

const COLLECTED: Record<string, string[]> = {
  [PARENT]: [
    ...['t1034', 't1032', 't1031', 't1030', 't1028', 't1027', 't1026', 't1025', 't1022', 'f1021', 't1014', 't1007'],
    ...['t1024', 't1003', 'd40', 'd20'],
    ...['s1605', 's1604', 's1632', 's1643', 's1637', 's1639', 's1640', 's1641', 's1642', 's1636', 's1638', 's1634'],
  ],
}

export const FOLLOWED_QUESTIONS: Record<string, string[]> = {
  [PARENT]: ['q1442', 'q1424', 'q1416', 'q1402', 'q1404'],
  10003: ['q1009', 'q1102', 'q1404'],
}

export const FOLLOWED_SCHOOL_TAGS: Record<string, number[]> = { [PARENT]: [3, 4, 6], 10003: [1, 3] }

const PARENTS_FANS = ['10003', '10009', '10011', '10012', '10014', '10015', '10018']

/** Favourite authors besides the friends */
export const READ: Record<string, string[]> = {
  [PARENT]: ['10003', '10009', '10018', '10020', '10021'],
  10010: ['10018', '10020', '10021'],
  10013: ['10009', '10018', '10020'],
  10019: ['10018', '10021'],
  10020: ['10007', '10013', '10018', '10022'],
  10022: ['10018', '10020'],
  ...Object.fromEntries(PARENTS_FANS.map((uid) => [uid, [PARENT]])),
}

/** Who has collected which work of the first parent, the latest first. She has a notice of each. */
export const ADMIRED = [
  { by: '10016', id: 't1001' },
  { by: '10020', id: 's1103' },
  { by: '10009', id: 'd30' },
  { by: '10013', id: 't1953' },
  { by: '10017', id: 't1020' },
  { by: '10021', id: 't1001' },
]

export const collectedAtFirst = (uid: string) => [
  ...(COLLECTED[uid] ?? []),
  ...ADMIRED.filter(({ by }) => by === uid).map(({ id }) => id),
]

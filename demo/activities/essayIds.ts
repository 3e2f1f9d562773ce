/** Apart from the activities, since the seeded threads and notices name them too. */
export const ESSAY_IDS = { running: '2005', ended: '1998' }

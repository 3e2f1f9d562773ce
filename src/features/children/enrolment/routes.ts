/** The folder of the guide's pages */
export const GUIDE = '/packageTools/young_ascending_small'

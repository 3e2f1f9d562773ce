import { getDataTable } from '@/core/tables/dataMgr'

/** A load that ends when the texts of the app are there too, for a record whose buttons would have no words before. */
export const withTexts =
  <Value>(load: () => Promise<Value>) =>
  async () =>
    (await Promise.all([load(), getDataTable('texts')]))[0]

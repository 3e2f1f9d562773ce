export {}

declare module '@/core/session/temporaryConfig' {
  interface TemporaryValues {
    /** The housing search is to focus its field when it shows again. */
    schoolDistrictHousingOnFocus: boolean
  }
}

declare module '@/kit/io/storage' {
  interface StoredValues {
    AddressNearSearchInSchoolDistrictHousing: string[]
    SchoolNearSearchInSchoolDistrictHousing: string[]
    PrimarySchoolNearSearchInSchoolCounterpart: string[]
    JuniorMiddleSchoolNearSearchInSchoolCounterpart: string[]
  }
}

export {}

declare module '@/kit/io/storage' {
  interface StoredValues {
    /** Tells the study coach that a child was saved while it waited under the editor */
    saveChildSuccess: boolean
  }
}

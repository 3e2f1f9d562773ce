export {}

declare module '@/core/server/contract' {
  interface Commands {
    shopGetParam: Reading<{ id_list: string[] }, { list: { id: string; value: string }[] }>
    /** Succeeds when the user may hand out the campaign's invitation. */
    shopCheckPosterDis: Reading
  }
}

export {}

declare module '@/core/app/temporaryConfig' {
  interface TemporaryValues {
    /** Set while a guest who tapped a tool is on the way to register; '' once that is counted or given up */
    isClickTools: true | ''
  }
}

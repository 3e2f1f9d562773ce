export interface Services {
  videoUpload: {
    /** Starts listening to the native module that uploads videos. */
    init(): void
  }
}

/** What core calls of features, which it can't import. A feature replaces its entry with registerService. */
export const services: Services = {
  videoUpload: { init() {} },
}

export function registerService<Name extends keyof Services>(name: Name, service: Services[Name]) {
  services[name] = service
}

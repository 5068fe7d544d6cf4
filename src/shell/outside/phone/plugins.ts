/** The types of everything that a phone app adds to the page. Each part may be missing. */

type Failed = (error: { code?: number }) => void

/**
 * Answers arrive through callbacks. `userId` is optional in both the state and the subscription
 * change, so `startPush` checks it before passing it on.
 */
export interface PushPlugin {
  setAppId(appId: string): void
  setLogLevel(log: number, alerts: number): void
  addSubscriptionObserver(
    observer: (change: { to: { isSubscribed: boolean; userId?: string } }) => void,
  ): void
  getDeviceState(answer: (state: { userId?: string }) => void): void
  setExternalUserId(userId: string): void
  setNotificationOpenedHandler(handler: (opened: { notification: TappedNotice }) => void): void
  promptForPushNotificationsWithUserResponse(answer: (accepted: boolean) => void): void
}

/**
 * `route` is a route's name, not a path; `openTapped` passes it to the router with `params` and
 * `queryParams`. Without a `route`, no page opens.
 */
export interface TappedNotice {
  additionalData?: {
    flowrouter?: { route?: string; params?: Record<string, string>; queryParams?: Record<string, string> }
  }
}

export interface Recorder {
  startRecord(): void
  pauseRecord(): void
  resumeRecord(): void
  stopRecord(): void
  release(): void
}

/**
 * Nearly every level is optional, so callers chain with `?.`: in a normal browser,
 * `window.cordova?.plugins?.intercom?.logout()` does nothing.
 */
export interface PhonePlugins {
  cordova?: {
    getAppVersion?: { getPackageName(): Promise<string>; getVersionNumber(): Promise<string | undefined> }
    InAppBrowser?: { open(address: string, target: string, options: string): unknown }
    file?: { documentsDirectory: string; externalDataDirectory: string }
    plugins?: { intercom?: { registerIdentifiedUser(user: { userId: string }): void; logout(): void } }
  }
  device?: { model: string; version: string; manufacturer: string }
  plugins?: {
    OneSignal?: PushPlugin
    socialsharing?: { share(message: string, subject: string, file: null, address: string): void }
  }
  /** The settings of this build of the app. */
  AppSettings?: {
    /**
     * The answer is keyed by the requested names: `appSetting` asks for `[name]` and reads
     * `values[name]`.
     */
    get(names: string[], answer: (values: Record<string, string>) => void, failed: Failed): void
  }
  Media?: new (path: string, done: () => void, failed: Failed) => Recorder
  /**
   * Reading a file takes two steps, each with its own `failed`: `found` gets an entry, whose
   * `file` then hands over the content.
   */
  resolveLocalFileSystemURL?(
    address: string,
    found: (entry: { file(read: (file: Blob) => void, failed: Failed): void }) => void,
    failed: Failed,
  ): void
}

/**
 * The addresses and keys of all services. The defaults are for the local server. Deployments override them in
 * `deployment.json` next to the page, as HOSTING.md explains. Addresses start with a scheme. They end with "/" only if
 * the default does.
 */
export const deployment = {
  /**
   * The app's version, if there is no native shell that reports it. It selects the release channel. Versions 9.0.2 and
   * 9.0.3 have no login through the publisher: anybody who enters a hero's name can play that hero.
   */
  appVersion: "9.0.2",
  /** The folder of the bundles. For other release channels, the first "public" is replaced with the channel's name. */
  remoteAsset: "http://localhost:8080/public/",
  /** The CDN's host and the backup host that replaces it after errors, without a scheme. "none" disables the backup. */
  cdnHost: "localhost",
  cdnBackupHost: "127.0.0.1",
  /** The publisher's own CDN, which has no backup. */
  publisherCdn: "http://localhost:8080/",
  /** An internal host with server lists for developers. */
  testHost: "http://localhost:8080/",
  /** Receives error reports at "/api/apm/" followed by the key. */
  monitorHost: "http://localhost:8080",
  monitorKey: "0a1b2c3d4e5f60718",
  /** Signs requests to the login centre and picture uploads. */
  signingKey: "6c1f0e5ab7d94f3288e1d2c3b4a59607",
  /** Signs requests to the moments service. */
  momentsKey: "2b8d4f60c19e47a3b5f7086d3ce1a942",
  /** Receives the orders of the simulated store. */
  orderService: "http://localhost:8080",
  /** The services that store players' photos, for iOS and for other systems. */
  pictureServiceIos: "http://localhost:8080",
  pictureService: "http://localhost:8080",
  ipService: "http://localhost:8080",
  textFilter: "http://localhost:8080",
  /** The service for questionnaires, and the last 19 characters of the text that signs its requests. */
  questionnaireService: "http://localhost:8080",
  questionnaireSignSuffix: "paper-and-ink-19-ch",
  supportSite: "http://localhost:8080/support",
  /** The web shop of the game. */
  shopSite: "http://localhost:8080/shop",
  /** The publisher's id of this game. */
  publisherGameId: "21000",
  /** The publisher's ids of the app packages with tags 1, 2, 3, 4 and 6. */
  packageGameIds: "21001 21002 21003 21004 21006",
  /** Ad unit ids: for the packages with tags 2 and 4, for iOS, and for other systems. */
  videoAds: "video-2 video-4 video-ios video",
  /** The intro video for new players. If this is empty, the game starts without one. */
  introVideo: "",
  /** The folder with the game club's banners. If this is empty, its pages show default pictures. */
  clubBanners: "",
  /** The game's pages in social networks. The last one is support for customers who spend the most. */
  vkPage: "http://localhost:8080/support/vk",
  discordInvite: "http://localhost:8080/support/discord",
  twitterPage: "http://localhost:8080/support/twitter",
  youtubePage: "http://localhost:8080/support/youtube",
  tiktokPage: "http://localhost:8080/support/tiktok",
  facebookPage: "http://localhost:8080/support/facebook",
  /** Feedback forms: alternately a language and its address, separated by blanks. */
  feedbackForms: "en http://localhost:8080/support/feedback",
  /** Another program of the publisher, and its page. */
  otherProgram: "companion",
  otherProgramPage: "pages/index",
}

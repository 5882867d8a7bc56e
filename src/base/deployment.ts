/**
 * Where this build's services stand and the keys it speaks to them with. These are the local world's; a real deployment
 * puts its own in before the program starts (`deployment.json` beside the page, or the harness). HOSTING.md leads through
 * it. Addresses begin with their scheme and end with "/" only where these do.
 */
export const deployment = {
  /**
   * The version of the app around the game, where no native shell tells it. It chooses the release channel. With 9.0.2 and
   * 9.0.3 there is no publisher's login: whoever types a hero's name plays it.
   */
  appVersion: "9.0.2",
  /** Where the bundles lie. Its first "public" gives way to the name of another release channel. */
  remoteAsset: "http://localhost:8080/public/",
  /** The CDN's host and the one that takes its place when it fails, both without a scheme; "none" never switches. */
  cdnHost: "localhost",
  cdnBackupHost: "127.0.0.1",
  /** The publisher's own CDN, which has no backup. */
  publisherCdn: "http://localhost:8080/",
  /** An internal host for developers' server lists. */
  testHost: "http://localhost:8080/",
  /** Receives error reports, at "/api/apm/" and the key. */
  monitorHost: "http://localhost:8080",
  monitorKey: "0a1b2c3d4e5f60718",
  /** Signs requests to the login centre and picture uploads. */
  signingKey: "6c1f0e5ab7d94f3288e1d2c3b4a59607",
  /** Signs requests to the moments service. */
  momentsKey: "2b8d4f60c19e47a3b5f7086d3ce1a942",
  /** Takes the orders of the simulated store. */
  orderService: "http://localhost:8080",
  /** Keeps pictures that players take, for iOS and for all others. */
  pictureServiceIos: "http://localhost:8080",
  pictureService: "http://localhost:8080",
  ipService: "http://localhost:8080",
  textFilter: "http://localhost:8080",
  /** Wants to know what players think, and the 19 characters at the end of what its requests are signed by. */
  questionnaireService: "http://localhost:8080",
  questionnaireSignSuffix: "paper-and-ink-19-ch",
  supportSite: "http://localhost:8080/support",
  /** The makers' own shop. */
  shopSite: "http://localhost:8080/shop",
  /** The publisher's id of this game. */
  publisherGameId: "21000",
  /** The publisher's ids of the app packages with tags 1, 2, 3, 4 and 6. */
  packageGameIds: "21001 21002 21003 21004 21006",
  /** Units of rewarded videos: of the packages with tags 2 and 4, on iOS, elsewhere. */
  videoAds: "video-2 video-4 video-ios video",
  /** What new players see first. Without an address they see the game. */
  introVideo: "",
  /** The folder with the game club's banners. Without one its pages keep their own pictures. */
  clubBanners: "",
  /** Pages of the game elsewhere. The last is the desk for the best customers. */
  vkPage: "http://localhost:8080/support/vk",
  discordInvite: "http://localhost:8080/support/discord",
  twitterPage: "http://localhost:8080/support/twitter",
  youtubePage: "http://localhost:8080/support/youtube",
  tiktokPage: "http://localhost:8080/support/tiktok",
  facebookPage: "http://localhost:8080/support/facebook",
  /** Where players say what they think: a language and its form, and the next. */
  feedbackForms: "en http://localhost:8080/support/feedback",
  /** Another program of the makers, and its page. */
  otherProgram: "companion",
  otherProgramPage: "pages/index",
}

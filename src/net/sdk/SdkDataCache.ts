import { deployment } from "../../base/deployment"

/** A picture to share, as the makers prepared it. */
export interface SharePicture {
  share_id: number
  url: string
  urlId: string
  readonly text: string
}

/** What features want to know of the publisher's services. */
export class SdkDataCache {
  /** The publisher's id of this game. */
  gameid = deployment.publisherGameId
  /** Whether offers for money may be shown. */
  showrechage = true
  /** Checks in a row that found no video. */
  LoadAdTimeOut = 0
  /** Filled by the feature that shares. */
  sharePictures: readonly SharePicture[] = []
}

import { deployment } from "../../base/deployment"

/** A picture with a text that players can share. */
export interface SharePicture {
  share_id: number
  url: string
  urlId: string
  readonly text: string
}

/** Settings of the publisher's services that features read. */
export class SdkDataCache {
  /** The publisher's id of this game. */
  gameid = deployment.publisherGameId
  /** Whether purchases for money may be offered. */
  showrechage = true
  /** Consecutive checks that found no loaded ad. */
  LoadAdTimeOut = 0
  /** Set by the sharing feature. */
  sharePictures: readonly SharePicture[] = []
}

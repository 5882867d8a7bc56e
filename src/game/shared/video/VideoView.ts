import { deployment } from "../../../base/deployment"
import { ClientLog } from "../../../config/contract/clientData"
import { VideoPlayer } from "../../../engine/components/VideoPlayer"
import { NodeEvent } from "../../../engine/Node"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"

/** How the intro video ended, for the client log. */
enum Watched {
  ToTheEnd = 1,
  Skipped = 2,
}

/** The intro video for new roles. The main screen's first steps wait until it is closed. */
export class VideoView extends BaseView {
  override viewType = ViewType.GuideView
  override poolTime = 0
  #player!: VideoPlayer
  /** Closes the view in the next frame. */
  #isOver = false

  override onInit(): void {
    this.#player = this.need("video", VideoPlayer)
    this.#player.source = deployment.introVideo
    this.addComponentCallbackListener(this.#player.node, NodeEvent.VideoEnded, () => {
      roleControl.send_3_30(ClientLog.Video, Watched.ToTheEnd)
      this.close()
    })
    this.closesOn("btnSkip")
  }

  override leave(): void {
    roleControl.send_3_30(ClientLog.Video, Watched.Skipped)
    this.#isOver = true
  }

  playVideo(): void {
    this.#player.play()
  }

  closeVideo(): void {
    this.#player.stop()
  }

  override onUpdate(_dt: number): void {
    if (this.#isOver) this.close()
  }

  override onBeforeClose(): void {
    this.closeVideo()
  }

  override onDestroy(): void {
    this.closeVideo()
    IS(LoginDataCache).newRole = 2
  }
}

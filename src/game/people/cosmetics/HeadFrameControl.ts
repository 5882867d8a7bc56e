declare global {
  interface Singletons {
    HeadFrameControl: HeadFrameControl
  }
}

/** Sends requests about avatar frames and handles the replies. */
export class HeadFrameControl {
  constructor() {
    const frames = ISN("FrameDataCache")
    netManager.addEventListener("head_frame.head_frame_info_s2c", frames.setFrameInfo, frames)
    netManager.addEventListener("head_frame.head_frame_wear_s2c", ({ current_head_frame }) =>
      frames.setCurFrameId(current_head_frame),
    )
    netManager.addEventListener("head_frame.head_frame_red_point_s2c", ({ cfg_id }) => frames.updateRedState(cfg_id))
  }

  send_47_1(): void {
    netManager.send("head_frame.head_frame_info_c2s", {})
  }

  /** Wears a frame. 0 takes it off. */
  send_47_2(cfg_id: number): void {
    netManager.send("head_frame.head_frame_wear_c2s", { cfg_id })
  }

  /** Marks a new frame as seen. */
  send_47_3(cfg_id: number): void {
    netManager.send("head_frame.head_frame_red_point_c2s", { cfg_id })
  }
}

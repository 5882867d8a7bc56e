/**
 * Sample opening arguments by view; the 0 leaves out the countdown.
 */
export const samples: Record<string, unknown[]> = {
  NoticeView: [],
  MaintainNoticeView: [0, "We are adding a page. Please come back in half an hour."],
  KeFuNoticeView: [],
}

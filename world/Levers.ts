/**
 * Faults and other conditions that tests and developers can set. They last until they are changed, except counts.
 * Over HTTP: POST /levers with a JSON record of the same fields.
 */
export class Levers {
  /** Answer the next n file requests with 404; with `failHost` only requests to that host. */
  failNext = 0
  failHost = ""
  /** Files are not found if their path contains one of these texts. */
  missing: string[] = []
  /** Delay of every HTTP response, in milliseconds. */
  httpDelay = 0
  /** Error code and text of the login centre. 0: logins are accepted. */
  centreCode = 0
  centreMsg = ""
  /** Refuse new game connections. */
  refuseSockets = false
  /** Delay of every message of the game server, in milliseconds. */
  answerDelay = 0
  /** Receive messages but send none. */
  silent = false
  /** Error codes for role logins and role reconnects. 0: they are accepted. */
  loginCode = 0
  reconnectCode = 0
  /** Name of a request that is refused once, such as "solo.solo_start". */
  refuse = ""
  /** Split outgoing data into frames of this many bytes. 0: don't split. */
  cutFrames = 0
  /** Number of outgoing packets that are joined into one frame. */
  joinFrames = 0
  /** The next n reports of paid orders fail before they are processed, or after. */
  loseOrders = 0
  loseOrderAnswers = 0
  /** Whether new heroes start with the tutorial, which blocks all other buttons. */
  tutorial = true
  /** Whether offers are sent to players and open by themselves. */
  offers = true
  /** Whether the schedule starts festivals. Events that are started from the console run anyway. */
  festivals = true
  /** Probability that one bit of a frame is flipped, 0 to 1. */
  garble = 0
  /** Compress message bodies longer than this many bytes. */
  compressAbove = 512

  /** Sets the known fields of a record. Fields of another type are ignored. */
  set(values: object): void {
    for (const [key, value] of Object.entries(values))
      if (key in this && typeof value === typeof this[key as keyof this]) Object.assign(this, { [key]: value })
  }

  reset(): void {
    Object.assign(this, new Levers())
  }
}

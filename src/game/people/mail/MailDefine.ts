import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const MailDefine = {
  /** The mails have changed. Carries the received message. */
  MailInfoBack: event<[message: object]>("MailInfoBack"),
}

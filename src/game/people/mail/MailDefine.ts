import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const MailDefine = {
  /** The mails have changed. */
  MailInfoBack: event("MailInfoBack"),
}
